using Sideline;

/// <summary>A button for each command of a script.</summary>
public sealed class CheatPanel : Component
{
    /// <summary>What each button is a copy of.</summary>
    public SceneObject slot = null!;

    /// <summary>Holds the buttons.</summary>
    public SceneObject content = null!;

    public void InitCheatBtns(LuaTarget targetBind, List<string> cheatData)
    {
        Log.Info("initCheatBtns");
        foreach (string name in cheatData)
        {
            Button button = slot.Copy(content).Get<Button>()!;
            button.Text = button.Object.Name = name;
            button.Clicked.Add(() => targetBind.InvokeLuaMethod(name));
            button.Object.Active = true;
        }
    }
}
