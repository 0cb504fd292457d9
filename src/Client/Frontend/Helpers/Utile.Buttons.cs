using Sideline;

/// <content>What a button does when it is clicked.</content>
public static partial class Utile
{
    /// <summary>Has a button do nothing, not even what its template says.</summary>
    public static void ClearBtnAllListen(Button button) => button.Clicked.Clear();

    public static void AddBtnFun(Button button, Action action) => button.Clicked.Add(action);

    /// <summary>Has a button do one thing in place of all that it did.</summary>
    public static void Rewire(Button button, Action action)
    {
        ClearBtnAllListen(button);
        AddBtnFun(button, action);
    }

    /// <summary>Has one button do whatever another does.</summary>
    public static void AssignBtnFun(Button button1, Button button2) => Rewire(button1, button2.Clicked.Raise);
}
