namespace Zanra;

/// <summary>A character who backs down has been stopped. His post-up goes on under this name.</summary>
public sealed partial class StuckPostUp : Postup
{
    public override ID charBehavID => ID.StuckPostUp;

    /// <summary>When the post-up began that has been stopped, on the match clock.</summary>
    public override float startTime => (skill.GetZanraBehaviour(ID.Postup) as Postup)?.startTime ?? base.startTime;

    public override bool CanBehaviour() => server;

    public override void ProcessSingleBehaviour() => StartStuckPostUp(0);

    public override void ProcessMultiBehaviour() => StartStuckPostUp(0);

    public void StartStuckPostUp(uint colliderCharID)
    {
        SendCollisionPacket(colliderCharID);
        state.behaviour = charBehavID;
        state.ServerStartPos = position;
        state.targetPosition = position;
        NotifyStateChanged(true);
    }

    public void SendCollisionPacket(uint colliderCharID) => ReportCollision(new Collision(), colliderCharID);
}
