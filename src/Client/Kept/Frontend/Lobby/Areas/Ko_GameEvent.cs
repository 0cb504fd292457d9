using Sideline;

/// <summary>The lobby's area of events.</summary>
public sealed class Ko_GameEvent : Component
{
    public static Ko_GameEvent? instance;

    public TopMain? topMain;

    /// <summary>Nothing, unless a script takes its place.</summary>
    public void OnReturnMain()
    {
    }

    protected override void OnCreated() => instance = this;

    protected override void OnEnabled() => topMain.OrNull()?.UpdateUI();
}
