using Sideline;

/// <summary>Leads from the panels of the modes that stand in the lobby's world to the main screen's entries.</summary>
public sealed class CheckMouseRayCast : Component
{
    protected override void OnFrame()
    {
        if (Input.Touches is not [{ Phase: TouchPhase.Began } touch, ..] || Camera.Main is not { } eye
            || ZanraGame_Main.instance is not { } main)
        {
            return;
        }

        Action? enter = Engine.Current.Physics.RayFlat(eye.Transform.Position, eye.Toward(touch.Position))
            ?.Object.Name switch
        {
            "RankGamePanel" => main.EntergameRookieMode,
            "3VS3GamePanel" => main.ClickActivity,
            "1VS1GamePanel0" => main.EntergameSingleMode,
            "ChallegeGamePanel" => main.EntergameExtraMode,
            _ => null,
        };
        enter?.Invoke();
    }
}
