using Sideline;

namespace Zanra;

/// <summary>Records the match and shows it again.</summary>
[StepOrder(MatchStep.Packets)]
public partial class ReplayManager : Singleton<ReplayManager>
{
    /// <summary>What the match does with recorded states. It is one for the whole process.</summary>
    public static Mode mode = Mode.Recording;

    /// <summary>The record that is being made or played; none before the match begins.</summary>
    public ReplayFile? file;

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

    public static bool IsRecording => mode == Mode.Recording && !GameModeHelper.isMatchServer;

    public static bool IsReplaying => mode == Mode.Replaying;

    public static bool IsHighlight => mode == Mode.Highlight;

    public static bool IsHighlightReplaying => mode == Mode.HighlightReplaying;

    public static bool isHighlightMode => IsHighlight || IsHighlightReplaying;

    /// <summary>Recorded states are being re-enacted.</summary>
    public static bool isReplayingMode => isHighlightMode || IsReplaying;

    public static bool skipCharacterEffect => isHighlightMode;

    /// <summary>What is re-enacted was played over a network. Of other matches no file is kept.</summary>
    public static bool isOfNetworkMatch => IsHighlightReplaying || !GameModeHelper.singlePlay;

    /// <summary>Enters a mode and begins what it is for.</summary>
    public bool SetReplayConfigurationBy(Mode newMode)
    {
        mode = newMode;
        switch (mode)
        {
            case Mode.Recording:
                file ??= new ReplayFile { stageNum = (uint)ZanraLobby2Game.Instance.stage };
                break;
            case Mode.Highlight when file is not null:
                PlayHighlight();
                break;
            case Mode.HighlightReplaying when file is not null:
                Run(ProcessHighlightReplayCoroutine());
                break;
        }

        return true;
    }

    protected override void OnFrame()
    {
        if (IsRecording || file is null || GameManager.Instance is not { isLoaded: true }
            || CharacterManager.Instance is not { isComplete: true })
        {
            return;
        }

        if (isHighlightMode)
        {
            UpdateHighlight();
        }
        else if (IsReplaying)
        {
            UpdateReplay();
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        mode = Mode.Recording;
        file = null;
        if (highlightData is { } highlight)
        {
            (highlight.currentSectionIndex, highlight.canPlay, highlight.sectionStart) = (-1, false, false);
        }
    }
}
