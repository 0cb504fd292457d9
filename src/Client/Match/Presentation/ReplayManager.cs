using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>Records the match and shows it again.</summary>
[StandIn("Nothing is recorded, so there are no highlights and no replays.")]
public partial class ReplayManager : Singleton<ReplayManager>
{
    /// <summary>What the match does with recorded states. It is one for the whole process.</summary>
    public static Mode mode = Mode.Recording;

    public enum Mode
    {
        None = 0,
        Highlight = 1,
        HighlightReplaying = 2,
        Recording = 3,
        Replaying = 4,
    }

    /// <summary>What a highlight shows.</summary>
    public enum HighlightSectionType
    {
        None = 0,
        Jumpshot2 = 1,
        Jumpshot3 = 2,
        Dunk = 3,
        Layup = 4,
        Block = 5,
        Rebound = 6,
        Pass = 7,
        Steal = 8,
        LooseballCatch = 9,
        BuzzerBeaterWithReversal = 10,
        BuzzerBeaterWithReversal_Block = 11,
        Reversal = 12,
        ReversalBlock = 13,
    }

    /// <summary>When the clips of a highlight begin and end.</summary>
    public HighlightConfig? highlightConfig;

    /// <summary>Recorded states are being re-enacted.</summary>
    public static bool isReplayingMode => mode is Mode.Highlight or Mode.HighlightReplaying or Mode.Replaying;

    public static bool isHighlightMode => mode is Mode.Highlight or Mode.HighlightReplaying;

    public static bool IsReplaying => mode == Mode.Replaying;

    public static bool skipCharacterEffect => isHighlightMode;

    public bool LoadReplay(string? fileName)
    {
        Log.WarnOnce("Stored replays cannot be read yet.");
        return false;
    }

    public void SetReplayConfigurationBy(Mode newMode) => mode = newMode;

    public void OnGameStateChanged(GameState state)
    {
    }

    public void OnBallStateChanged(BallState state)
    {
    }

    public void OnCharacterStateChanged(Character character)
    {
    }

    public void AddHighlightMomentData(
        HighlightSectionType sectionType, CharacterState charState, BallState ballState, float delayedTime)
    {
    }

    public void RemoveLastHighlightMomentData(HighlightSectionType sectionType, uint charID)
    {
    }

    /// <summary>Shows the highlight of the match. Whoever waits for it goes on when it is over.</summary>
    public Routine ProcessHighlight() => Run(ShowHighlight());

    private static IEnumerator ShowHighlight()
    {
        Log.WarnOnce("The highlight after the match cannot be shown yet.");
        yield break;
    }
}
