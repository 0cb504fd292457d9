using Sideline;

/// <summary>The lobby's area of matches.</summary>
public sealed class Ko_GameLobby : Component
{
    public static Ko_GameLobby? instance;

    public TopMain? topMain;

    protected override void OnCreated() => instance = this;
}
