namespace Sideline.Bench;

/// <summary>What it costs to ask for an asset that is loaded.</summary>
public static class AssetBench
{
    private const string Path = "Assets/ZanraGame/Res/Tables/global.csv";

    public static (Action Work, int Rounds) Run()
    {
        Engine engine = new();
        AppFacade.Instance.StartUp();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => engine.Dispose();
        return (LoadThousand, 1000);
    }

    private static void LoadThousand()
    {
        for (int i = 0; i < 1000; i++)
        {
            AssetBundleLoader.LoadAsset<TextAsset>(Path);
        }
    }
}
