using Sideline;

namespace Zanra;

/// <summary>The scorer celebrates toward the camera, if the table of ceremonies has something for his goal.</summary>
public sealed partial class Ceremony : CharacterBehaviour
{
    private const int OwnRow = 20;
    private const int AnybodysRow = 10;

    private string _lastClip = "";

    public override ID charBehavID => ID.Ceremony;

    /// <summary>The shot that flies, or that is about to leave the hands.</summary>
    private BallState? shot => ball.state.behaviour == BallBehaviour.ID.SHOOT
        ? ball.state
        : ball.nextState is { behaviour: BallBehaviour.ID.SHOOT } next ? next : null;

    public override bool CanBehaviour()
        => !gameManager.IsBuzzerBeater && server && state.behaviour != ID.Ceremony
            && ball.state.behaviour is BallBehaviour.ID.OWNED or BallBehaviour.ID.SHOOT
            && shot is { goalIn: true } goal && goal.charID == charID
            && !string.IsNullOrEmpty(CelebrationsOf(RowOf(goal), ball.state.threePoint));

    public override void ProcessSingleBehaviour() => StartCeremony();

    public override void ProcessMultiBehaviour() => StartCeremony();

    public override void StartAction()
    {
        if (!server)
        {
            StartCeremonyCamera();
        }
    }

    public void StartCeremony()
    {
        if (GetAnimName() is not { } clip || GetAnimLength(clip) == 0)
        {
            return;
        }

        _lastClip = clip;
        character.input.SetControlEnable(false, false, false, false, false, false);
        Camera? camera = CameraManager.Instance?.current;
        BeginReaction(camera is null ? character.yaw : YawTo(camera.Transform.Position), clip);
        state.collision = true;
        state.targetPosition = GetMoveStopPosition();
        NotifyStateChanged(true);
        StartCeremonyCamera();
        if (!GameModeHelper.singlePlay)
        {
            character.SendCharacterStateImmediately(state);
        }
    }

    public void StartCeremonyCamera()
    {
        if (GetCeremonyTableRow() is { } row)
        {
            CameraManager.Instance?.StartChangeCamera(
                true, row.camera, character.Transform, GetAnimLength(state.motionstate));
        }
    }

    public GoalCeremonyTable.Row? GetCeremonyTableRow() => RowOf(ball.state);

    /// <summary>
    /// The celebration for a goal: the row of its very clip, else the player's own before anybody's, and of those the
    /// one for any clip before one for another clip.
    /// </summary>
    public GoalCeremonyTable.Row? GetCeremonyTableRow(uint charID, ID characterBehaviourID, string charanim)
    {
        if (Character.GetByID(charID).OrNull()?.table is not { } scorer)
        {
            return null;
        }

        GoalCeremonyTable.Row? best = null;
        int bestScore = 0;
        foreach (GoalCeremonyTable.Row row in Candidates(characterBehaviourID))
        {
            bool isOwn = row.characterID == scorer.id;
            if (!isOwn && (row.characterID != 0 || bestScore >= OwnRow))
            {
                continue;
            }

            if (row.AnimationClip == charanim)
            {
                return row;
            }

            int score = (isOwn ? OwnRow : AnybodysRow) + (row.AnimationClip.Length == 0 ? 1 : 0);
            if (score > bestScore)
            {
                (best, bestScore) = (row, score);
            }
        }

        return best;
    }

    public string? GetAnimName()
        => shot is { } goal ? GetAnimNameWithSplitRand(CelebrationsOf(RowOf(goal), goal.threePoint)) : null;

    /// <summary>
    /// Any one of a list of clips in braces, but not the one that he showed last if there is another. The moment picks it:
    /// its length is part of the match, so it cannot come from the chance that effects and sounds draw on.
    /// </summary>
    public string? GetAnimNameWithSplitRand(string? animNames)
    {
        string[] names = animNames?.Split(StringUtil.CsvSeparator, StringSplitOptions.RemoveEmptyEntries) ?? [];
        string[] fresh = Array.FindAll(names, name => name != _lastClip);
        names = fresh.Length > 0 ? fresh : names;
        return names.Length > 0 ? names[(uint)(GameTime.local * 997) % names.Length] : null;
    }

    public override void OnAnimEnd(string animState)
    {
        if (gameManager.m_bReset && gameManager.state.behaviour == GameBehaviour.ID.AttackReady)
        {
            character.Transform.Position = state.targetPosition.OrZero();
        }

        // In a match the controls come back with the next attack.
        if (GameModeHelper.isNotMainMode)
        {
            character.input.SetControlEnable(true, true, true, true, true, true);
            ArcadeTargetInfo.cameraMovement?.Reset();
        }

        DribbleOrRunOn();
    }

    protected override void OnEnabled()
    {
        if (character?.state.behaviour == ID.Ceremony)
        {
            gameManager.ui.commons.presentCondition?.ui?.SetPanelActive(false);
        }
    }

    private static string? CelebrationsOf(GoalCeremonyTable.Row? row, bool isThreePoint)
        => isThreePoint ? row?.outAnimation_3pt : row?.outAnimation_2pt;

    private GoalCeremonyTable.Row? RowOf(BallState goal)
        => GetCeremonyTableRow(goal.charID, goal.charBehaviour, goal.charanim);

    private IEnumerable<GoalCeremonyTable.Row> Candidates(ID scoredBy)
    {
        IEnumerable<GoalCeremonyTable.Row> rows = GoalCeremonyTable.GetRowList();
        return rows.FirstOrDefault(row => row.ballCondition.Length > 0) is { } raging
            && ball.rageShot.IsActivated && ball.rageShot.BehaviourID == raging.ballCondition.Convert<ID>()
                ? [raging]
                : rows.Where(row => row.skillID == (int)scoredBy);
    }
}
