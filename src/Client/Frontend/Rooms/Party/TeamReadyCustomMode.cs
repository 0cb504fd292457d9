using Sideline;

/// <summary>The seats of a party room that is a custom room. Its script draws them.</summary>
public sealed class TeamReadyCustomMode : Component
{
    /// <summary>The user has left the room.</summary>
    public void ExistCustomMode() => Ko_GameTeamReady.TellScript("TeamReady_ExitCustomMode");

    public void OnSuccessExchangePos(int value) => Ko_GameTeamReady.TellScript("TeamReady_ExchangePos", value);

    public void ApplyCountDown() => Ko_GameTeamReady.TellScript("TeamReady_ApplyCountDown");

    public void ResetInvitePos() => Ko_GameTeamReady.TellScript("TeamReady_ResetInvitePos");
}
