namespace Zanra;

/// <summary>
/// A dribbler has bumped into a defender. Mostly he dribbles on; now and then he has to pick the ball up, or loses it.
/// </summary>
public sealed partial class DribbleCollision : CharacterBehaviour
{
    /// <summary>The defender's ID.</summary>
    public uint m_uColliderUID;

    /// <summary>The dribbler is at least as good with the ball as the defender.</summary>
    public bool m_bMyWin;

    /// <summary>Nothing is drawn: the dribbler simply carries on.</summary>
    public bool m_bStuck;

    private const string Clip = "dribblecollision";

    private static readonly ActionClips s_clips = new() { ByName = [Clip] };

    /// <summary>In the order of their weights.</summary>
    private enum Outcome
    {
        Move,
        Collide,
        Pivot,
        Stun,
    }

    public override ID charBehavID => ID.DribbleCollision;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour()
        => state.behaviour != ID.DribbleCollision
            && !(ZanraLobby2Game.Instance.gameMode == ZanraLobby2Game.GameMode.MULTI_1ON1
                && gameManager.state.behaviour == GameBehaviour.ID.BallClear);

    public override void ProcessSingleBehaviour()
    {
        // Only a contact begins it.
    }

    public override void ProcessMultiBehaviour()
    {
        // Only a contact begins it.
    }

    public override void OnBegun() => Sound.Play("collision", character);

    /// <summary>Begins the bump. With <paramref name="bStuck"/> the dribbler simply carries on after it.</summary>
    public void StartDribbleCollision(uint targetCollisionID, bool bMyWin, bool bStuck)
    {
        m_uColliderUID = targetCollisionID;
        m_bMyWin = bMyWin;
        m_bStuck = bStuck;
        BeginStop(Clip);
        ShowClip(Clip);
        character.m_fLastDefenceEventTime = GameTime.local;
        SendState();
        NotifyStateChanged(false);
    }

    public void StartPivot() => positioner.StartPivot();

    /// <summary>Turns the bump into standing stuck, for scripts.</summary>
    public void StartStuck()
    {
        skill.GetZanraBehaviour<Stuck>()?.StartStuck(m_uColliderUID);
        character.m_bZMoveCollide = true;
        character.CharacterStopNow();
    }

    public override void OnAnimEnd(string animState)
    {
        if (!server)
        {
            return;
        }

        switch (m_bStuck ? Outcome.Move : Draw())
        {
            case Outcome.Move or Outcome.Collide:
                DribbleOrRunOn();
                break;
            case Outcome.Pivot:
                character.m_fStartDefenceColideTime = GameTime.local;
                ForgetPress();
                StartPivot();
                break;
            case >= Outcome.Stun when !m_bMyWin:
                skill.GetZanraBehaviour<Stun>()?.StartStun(
                    Character.GetByID(m_uColliderUID), true, Stun.Mode.Defalut, false);
                break;
        }
    }

    private Outcome Draw() => (Outcome)RandomEx.Range(m_bMyWin
        ?
        [
            Define.DRIBBLE_DEFENCE_WIN_MOVE_RATE, Define.DRIBBLE_DEFENCE_WIN_COLLIDE_RATE,
            Define.DRIBBLE_DEFENCE_WIN_PIVOT_RATE,
        ]
        :
        [
            Define.DRIBBLE_DEFENCE_LOSE_MOVE_RATE, Define.DRIBBLE_DEFENCE_LOSE_COLLIDE_RATE,
            Define.DRIBBLE_DEFENCE_LOSE_PIVOT_RATE, Define.DRIBBLE_DEFENCE_LOSE_STUN_RATE,
        ]);
}
