using System.Collections;
using Sideline;

namespace Zanra;

/// <content>Hands recorded states to the match as their times come.</content>
public partial class ReplayManager
{
    /// <summary>A whole match is being re-enacted.</summary>
    public bool isReplayStart;

    /// <summary>How far the recorded match has come, from 0 to 1. Setting it goes on from there.</summary>
    public float replayPosition
    {
        get => duration > 0 ? Math.Clamp((GameTime.local - firstJumpBallTime) / duration, 0, 1) : 0;
        set => StartReplay(value);
    }

    /// <summary>Re-enacts the match from a share of its length on.</summary>
    public void StartReplay(float ratio)
    {
        isReplayStart = false;
        ClearEffects();
        SetReplayStartingPositions(firstJumpBallTime + (Math.Clamp(ratio, 0, 1) * MathF.Max(0, duration)));
        isReplayStart = true;
    }

    /// <summary>Ends what can be seen and heard of players and ball, before a jump in time.</summary>
    public void ClearEffects()
    {
        foreach (Character character in Character.GetAll())
        {
            character.effect.OrNull()?.Stop();
            character.sound.OrNull()?.StopAll();
        }

        Ball.Current.ballEffectController?.Stop();
        Ball.Current.EndEffects(true);
    }

    /// <summary>Puts the clock, the players and the ball where they were at a time.</summary>
    public void SetReplayStartingPositions(float startGameTime)
    {
        GameTime.local = startGameTime;
        SetStatesStartingPosition(startGameTime);
        SetCharacterStartingPosition(startGameTime);
        SetBallStartingPosition(startGameTime);
    }

    /// <summary>Has every cursor point at the state that was in force at a time.</summary>
    public void SetStatesStartingPosition(float time)
    {
        if (file is null)
        {
            return;
        }

        foreach (ReplayFile.CharacterEntry entry in file.charEntryList)
        {
            entry.currentCharStateIndex = Before(entry.GetStates(), state => state.time > time);
        }

        file.currentGameStateIndex = Before(file.gameStates, state => state.time > time);
        file.currentBallStateIndex = Before(file.ballStates, state => state.time > time);

        static int Before<T>(List<T>? states, Predicate<T> isLater) => states is null
            ? 0
            : Math.Max(0, (states.FindIndex(isLater) is >= 0 and int later ? later : states.Count) - 1);
    }

    /// <summary>Begins the state at each player's cursor, and catches up with it.</summary>
    public void SetCharacterStartingPosition(float startGameTime)
    {
        float now = GameTime.local;
        foreach (ReplayFile.CharacterEntry entry in file?.charEntryList ?? [])
        {
            if (entry.GetStates() is not { } states || entry.currentCharStateIndex >= states.Count
                || Character.GetByID(entry.charID) is not { } character)
            {
                continue;
            }

            CharacterState state = states[entry.currentCharStateIndex];
            if (!float.IsNaN(state.yaw))
            {
                character.positioner.Rotate(state.yaw);
            }

            GameTime.local = state.time;
            state.forceAnimPlay = true;
            Hand(character, states, entry.currentCharStateIndex++);
            if (startGameTime > state.time)
            {
                GameTime.local = startGameTime;
                character.animator.SkipTo(startGameTime - state.time);
                character.positioner.ManualUpdate(startGameTime - state.time);
                character.animator.ManualUpdate(startGameTime - state.time);
            }
        }

        GameTime.local = now;
    }

    /// <summary>Begins the state at the ball's cursor, and catches up with it.</summary>
    public void SetBallStartingPosition(float startGameTime)
    {
        if (file?.GetBallStates()?.ElementAtOrDefault(file.currentBallStateIndex) is not { } state)
        {
            return;
        }

        float now = GameTime.local;
        GameTime.local = state.time;
        Ball.Current.ManualUpdate(state);
        if (startGameTime > state.time)
        {
            GameTime.local = startGameTime;
            Ball.Current.ManualUpdateControl(startGameTime - state.time);
        }

        GameTime.local = now;
        file.currentBallStateIndex++;
    }

    public void UpdateReplay()
    {
        if (isReplayStart)
        {
            GameTime.AcumulateTimes(Time.Delta);
            UpdateStates();
        }
    }

    /// <summary>What the ball does next in the recording, or nothing.</summary>
    public BallState? comingBallState
        => file?.GetBallStates() is { } states && file.currentBallStateIndex < states.Count
            ? states[file.currentBallStateIndex]
            : null;

    public void UpdateBallState()
    {
        while (file?.GetBallStates() is { } states && file.currentBallStateIndex < states.Count
            && IsDue(states[file.currentBallStateIndex].time))
        {
            Ball.Current.ManualUpdate(states[file.currentBallStateIndex++]);
        }
    }

    public void UpdateCharState()
    {
        for (int i = 0; i < file?.charEntryList.Count; i++)
        {
            ReplayFile.CharacterEntry entry = file.charEntryList[i];
            while (entry.GetStates() is { } states && entry.currentCharStateIndex < states.Count
                && IsDue(states[entry.currentCharStateIndex].time))
            {
                Hand(Character.GetByID(entry.charID), states, entry.currentCharStateIndex++);
            }
        }
    }

    /// <summary>The end of the match is never re-enacted, nor anything after it.</summary>
    public void UpdateGameState()
    {
        while (file?.GetGameStates() is { } states && file.currentGameStateIndex < states.Count
            && states[file.currentGameStateIndex] is { behaviour: not GameBehaviour.ID.MatchResult } next
            && IsDue(next.time))
        {
            file.currentGameStateIndex++;

            // The match would turn the clock back to the state's time, behind the players and the ball.
            float now = GameTime.local;
            GameManager.Current.ManualUpdate(next);
            GameTime.local = now;
        }
    }

    /// <summary>Makes the players of a saved highlight, and shows it when they are there.</summary>
    public IEnumerator ProcessHighlightReplayCoroutine()
    {
        GameManager match = GameManager.Current;
        while (!match.isLoaded)
        {
            yield return null;
        }

        CharacterInfos roster = new();
        roster.charInfos.AddRange(file?.charEntryList.Select(InfoOf) ?? []);
        Messenger.Send(Message.Channel.THIS_GAME_CLIENT, roster);
        while (Character.GetAll().Count != roster.charInfos.Count
            || CharacterManager.Instance is not { isComplete: true } || !match.m_bLoadedAll)
        {
            yield return null;
        }

        match.ui.SetLoadingUI(false);
        PlayHighlight();
        if (!IsHighlightReplaying)
        {
            // Nothing to show, and no result that would lead on.
            match.ui.OnReplayQuitGame();
        }
    }

    /// <summary>
    /// The frames of a replay often fall on those of the match: rounding must not bring a state a whole frame late.
    /// </summary>
    private static bool IsDue(float time) => time <= GameTime.local + 0.001f;

    /// <summary>Each state begins where it began in the match, so that no error outlasts it.</summary>
    private static void Hand(Character? character, List<CharacterState> states, int index)
    {
        if (character is not { manual: true })
        {
            return;
        }

        CharacterState state = states[index];
        character.Transform.Position = character.positioner.pivotForAnim = state.position.OrZero();
        character.positioner.replayArrival = index + 1 < states.Count ? states[index + 1].time : null;
        character.ManualUpdate(state);
    }

    private static CharacterInfo InfoOf(ReplayFile.CharacterEntry entry)
    {
        CharacterInfo info = new()
        {
            charID = entry.charID,
            type = CharacterType.USER_REMOTE,
            model = (uint)entry.modelIndex,
            nickName = entry.nickName ?? "",
            team = entry.team,
            position = new Vec3(),
            connectlevel = CharacterConnectLevel.USER,
        };
        info.skillinfos.AddRange(entry.equippedSkills);
        info.vimorStyles.AddRange(entry.equippedVimorSytles);
        return info;
    }

    private void UpdateStates()
    {
        UpdateBallState();
        UpdateCharState();
        UpdateGameState();
    }
}
