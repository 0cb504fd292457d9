namespace Zanra;

/// <content>Who passed last, and how long the receiver has held the ball since: what an assist depends on.</content>
public sealed partial class Ball
{
    /// <summary>How long a window stays open that nobody closes.</summary>
    private const float OpenWindow = 999;

    public LastPassStruct lastPassStruct;

    /// <summary>Who has passed last in this attack.</summary>
    private Character? passer
        => lastPassStruct.turn == GameManager.Current.state.turn ? lastPassStruct.lastCharacterToPass : null;

    /// <summary>The last pass, with the played time during which its receiver held the ball.</summary>
    public struct LastPassStruct
    {
        public Character? lastCharacterToPass;
        public float endTime;
        public float startTime;
        public uint turn;
    }

    /// <summary>Credits a passer, or nobody.</summary>
    public void SetLastPass(Character? character)
    {
        lastPassStruct.lastCharacterToPass = character;
        lastPassStruct.turn = GameManager.Current.state.turn;
    }

    /// <summary>Opens or closes the time that the receiver holds the ball.</summary>
    public void SetAssistDuration(
        CharacterBehaviour.ID characterBehaviourID, BallBehaviour.ID ballBehaviourID, float time)
    {
        bool isLob = characterBehaviourID == CharacterBehaviour.ID.AlleyoopPass;
        if (!isLob && ballBehaviourID != BallBehaviour.ID.OWNED)
        {
            lastPassStruct.endTime = time;
            return;
        }

        if (isLob || !CountsAsOneHold())
        {
            lastPassStruct.startTime = time;
            lastPassStruct.endTime = time + OpenWindow;
        }
    }

    /// <summary>The ball has come from this player, and in this attack.</summary>
    public bool HasJustPassed(Character player) => passer == player;

    /// <summary>Whoever earns an assist if the ball scores now.</summary>
    public Character? GetLastCharacterToPass()
        => lastPassStruct.endTime - lastPassStruct.startTime <= Define.ASSIST_EFFECT_DURATION ? passer : null;

    /// <summary>Whoever earns an assist if the ball leaves its holder's hands in so many seconds, and scores.</summary>
    public Character? WhoAssistsIn(float seconds)
        => Sideline.Time.Played + seconds - lastPassStruct.startTime <= Define.ASSIST_EFFECT_DURATION ? passer : null;

    /// <summary>A shot that was called off gives the ball back to its shooter, who has held it all the while.</summary>
    private bool CountsAsOneHold()
        => owner is { } holder
            && SkillCommonTable.Find_skill_id((int)holder.state.behaviour) is { useCancelCount: true };
}
