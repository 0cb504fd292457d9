using Sideline.Trees;

namespace Zanra;

/// <summary>Runs one tree by itself, to try out the language of the trees.</summary>
public sealed class BTTestActor : Agent
{
    /// <summary>A number for the tree to play with.</summary>
    public int Value1;

    public string treePath = "Zanra_BT_TestActor";

    public static string FilePath => AITrees.Folder;

    public void Print(string message)
    {
        // Trees may carry remarks; nobody listens to them.
    }

    public bool InitBehavic()
    {
        Workspace = AITrees.Read;
        return true;
    }

    public bool InitPlayer() => LoadTree(treePath);

    protected override void OnCreated()
    {
        InitBehavic();
        InitPlayer();
    }

    protected override void OnFrame() => Tick();
}
