using System.Collections;
using Sideline;

namespace Zanra;

/// <content>The show of the best moments: once after a match, and a saved one again and again until it is left.</content>
public partial class ReplayManager
{
    private const string ConfigPath = "assets/zanragame/res/ScriptableObjects/highlightConfig.asset";
    private const float SlowMotion = 0.5f;

    /// <summary>Seconds until the transition hides the closing film, and until the first clip begins behind it.</summary>
    private const float CoveredAfter = 0.25f;
    private const float BeginsAfter = 0.7f;

    /// <summary>Seconds that the first clip's caption waits for the rest of the transition.</summary>
    private const float FirstCaptionDelay = 0.3f;

    /// <summary>When the clips of a highlight begin and end.</summary>
    public HighlightConfig? highlightConfig;

    /// <summary>The highlight that is being shown; none before.</summary>
    public HighlightData? highlightData;

    /// <summary>Somebody films the highlight to share it.</summary>
    public bool ishighlightRecordingStarted;

    public bool isAutoRepeat;

    private Routine? highlightCoroutine;

    /// <summary>Shows the highlight of the match. Whoever waits for it goes on when it is left.</summary>
    public Routine ProcessHighlight() => Run(ShowUntilLeft());

    public void PlayHighlight()
    {
        if (!LoadConfig() || !ChooseHighlight())
        {
            ExitHighlight();
            return;
        }

        ishighlightRecordingStarted = false;
        isAutoRepeat = IsHighlightReplaying;
        if (IsHighlightReplaying)
        {
            SetUpEnviromentsForHighlight();
        }

        highlightCoroutine = Run(PlaySections(showTransitionScene: !IsHighlightReplaying));
    }

    /// <summary>Takes the court back from the closing film, and leaves it to the record alone.</summary>
    public void SetUpEnviromentsForHighlight()
    {
        GameManager match = GameManager.Current;
        Character.ClearSounds();
        SoundManager.Instance?.StopRoutines();
        CameraManager.Current.Object.Active = true;
        CharacterManager.Current.Object.Active = true;
        Ball.Current.Object.Active = true;
        Ball.Current.SetupForHightLights();
        match.cinematic.SetActiveCinematicScene(false);
        match.cheerLeaderManager?.SetHighlightScene();
        match.ui.SetCinematicUI(true, 0);
        match.npcController.isDrawn = false;
        CharacterManager.Current.uiObjController.OrNull()?.Object.Active = false;
        match.ui.highlight?.SetUI();
        Character.SetManualAll(true);
        match.manual = true;

        // Left over from a slow last shot, it would end the highlight's own.
        match.isSlowMotionEnabled = false;
    }

    public void ResetHighlightData()
    {
        Time.Scale = 1;
        if (highlightData is { } highlight)
        {
            highlight.currentSectionIndex = 0;
            highlight.canPlay = true;
            highlight.sectionStart = highlight.isFinalCameraOn = highlight.isAllPlayed = false;
        }
    }

    public int GetHighlightCurSectionIndex() => highlightData?.currentSectionIndex ?? 0;

    /// <summary>Slows the last clip down from its action on, and ends the pass with it.</summary>
    public void UpdateHighlightEnding()
    {
        if (highlightData is not { isLastSectionPlaying: true, Sections: [.., HighlightData.Section last] } highlight)
        {
            return;
        }

        if (GameTime.local >= last.charState.time && !highlight.isFinalCameraOn)
        {
            highlight.isFinalCameraOn = true;
            Time.Scale = SlowMotion;
        }

        if (GameTime.local >= last.endTime && !highlight.isAllPlayed)
        {
            (highlight.isAllPlayed, highlight.sectionStart, highlight.canPlay) = (true, false, isAutoRepeat);
            Time.Scale = 1;
            if (ishighlightRecordingStarted && !isAutoRepeat)
            {
                ExitHighlight();
            }
        }
    }

    public void RestartHighlight()
    {
        highlightCoroutine?.Stop();
        ResetHighlightData();
        highlightCoroutine = Run(PlaySections(showTransitionScene: false));
    }

    public void OnShareHighlight()
    {
        RestartHighlight();
        ishighlightRecordingStarted = true;
    }

    public void ExitHighlight()
    {
        StopShow();
        LuaScriptMgr.Instance?.CallLuaFunction("QuipMomentGlobal.StopRecord");
        mode = Mode.None;
    }

    /// <summary>Leaves a replay for the lobby, or the highlight of a match for its result.</summary>
    public void OnExitToLobby()
    {
        if (IsHighlightReplaying || IsReplaying)
        {
            StopShow();
            GameManager.Current.ui.OnReplayQuitGame();
            return;
        }

        SaveHighlight();
        ExitHighlight();
    }

    private bool LoadConfig()
    {
        highlightConfig ??= AssetBundleLoader.LoadPrefab(ConfigPath)?.Copy(Object).Get<HighlightConfig>();
        return highlightConfig is not null;
    }

    private void StopShow()
    {
        highlightCoroutine?.Stop();
        Time.Scale = 1;
        if (highlightData is { } highlight)
        {
            highlight.canPlay = highlight.sectionStart = false;
        }
    }

    private IEnumerator ShowUntilLeft()
    {
        if (!IsRecording || file is null)
        {
            yield break;
        }

        SetReplayConfigurationBy(Mode.Highlight);
        while (IsHighlight)
        {
            yield return null;
        }
    }

    /// <returns>Whether there is anything to show.</returns>
    private bool ChooseHighlight()
    {
        highlightData = new() { mvpID = IsHighlightReplaying ? 0 : GameManager.Current.analyzer.GetHighlightPlayer() };
        return highlightData.canPlay = (IsHighlightReplaying || highlightData.mvpID != 0)
            && GetHighlightSections()
            && highlightData.isLongEnough;
    }

    private IEnumerator PlaySections(bool showTransitionScene)
    {
        if (highlightData is not { canPlay: true, isLongEnough: true } highlight)
        {
            yield break;
        }

        if (showTransitionScene)
        {
            SoundManager.Instance?.PlaySFX(UIHighlight.RewindSound);
            GameManager.Current.ui.screenTransition.Begin(UIScreenTransition.Mode.StaticImage, 1, "highlight_scrTrans");
            yield return Wait.Seconds(CoveredAfter);

            // Before, the whole court would be seen for a blink.
            SetUpEnviromentsForHighlight();
            yield return Wait.Seconds(BeginsAfter - CoveredAfter);
        }

        GameManager.Current.IsPlayhighlightRunning = true;
        do
        {
            ResetHighlightData();
            for (int i = 0; i < highlight.Sections.Count; i++)
            {
                highlight.sectionStart = false;
                if (highlight.Sections[i].isLongEnough)
                {
                    StartSection(highlight, i);
                    yield return Wait.Seconds(highlight.Sections[i].duration);
                }
            }

            LuaScriptMgr.Instance?.CallLuaFunction("EventManager.SendMessage", "RecordVideoFinish");
        }
        while (isHighlightMode && isAutoRepeat);

        // Whoever films it is let out by the end of the last clip.
        if (IsHighlight && !ishighlightRecordingStarted)
        {
            OnExitToLobby();
        }
    }

    private void StartSection(HighlightData highlight, int index)
    {
        HighlightData.Section section = highlight.Sections[index];
        highlight.currentSectionIndex = index;
        ClearEffects();
        SetReplayStartingPositions(section.startTime);
        bool isMvp = highlight.mvpID != 0 && highlight.mvpID == section.charID;
        GameManager.Current.ui.highlight?.DelayedUpdateUI(section, isMvp, index == 0 ? FirstCaptionDelay : 0);
        Character? star = Character.GetByID(section.charID);
        CharacterManager.Current.SetCharacterColorForHighlight(star);

        // The clip before may have ended in a celebration, which has a camera of its own.
        CameraManager.Current.StopChangeCamera();
        CameraManager.Current.StartHighlightCamera(section);
        CameraManager.Current.SetViewTarget(star);
        highlight.sectionStart = true;
    }

    private void UpdateHighlight()
    {
        if (highlightData is not { canPlay: true, sectionStart: true } highlight)
        {
            return;
        }

        // The clock goes first, as in the match: otherwise every state would come a frame late.
        GameTime.AcumulateTimes(Time.Delta);
        UpdateHighlightEnding();
        if (highlight.IsInCurrentSection(GameTime.local))
        {
            UpdateStates();
        }
    }
}
