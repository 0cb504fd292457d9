namespace Zanra;

/// <content>What is shown of the players in every frame.</content>
public sealed partial class CharacterManager
{
    /// <summary>Keeps the mark on the floor while one of the viewer's team shoots a called three.</summary>
    public void Show_VimorManual_Floormarking()
    {
        foreach (Character player in allCharacters)
        {
            if (player.state.behaviour == CharacterBehaviour.ID.VimorManualThreepointshot
                && player.team == Viewer.Watched?.team)
            {
                UIInMatchIndicator.Instance?.VimorManualThreepointshot_Floormarking(Ball.Current.state, player);
            }
        }
    }

    protected override void OnFrame()
    {
        ShowBadWifi();
        Show_VimorManual_Floormarking();
    }
}
