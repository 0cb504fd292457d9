using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>What starts and ends cooldowns by itself.</content>
public sealed partial class CooldownTime
{
    public void OnCharacterStateChanged(CharacterState state)
    {
        if (IsReplay)
        {
            return;
        }

        bool isBound = cooldownTimeBinderDictionray.TryGetValue(state.behaviour, out CooldownTimeBinderStruct binder);
        if (isBound && binder.startFromScratch && IsValidAdditionalCondition(state.behaviour, false))
        {
            AddSchedule(binder.index);
        }

        End(resetCharacterBehaviourDictionary, state.behaviour);
        if (isBound && cooldownTimeDictionary.TryGetValue(binder.index, out CooldownTimeStruct? cooldown))
        {
            RemoveStack(state.behaviour, cooldown);
        }
    }

    public void OnCharacterStateExit(ID nextBehaviour)
    {
        if (!IsReplay && character!.currentBehaviour is { } ending
            && cooldownTimeBinderDictionray.TryGetValue(ending.charBehavID, out CooldownTimeBinderStruct binder)
            && !binder.startFromScratch
            && IsValidAdditionalCondition(ending.charBehavID, true))
        {
            AddSchedule(binder.index);
        }
    }

    public void OnBallStateChanged(BallState state) => End(resetBallBehaviourDictionary, state.behaviour);

    public void OnGameStateChanged(GameState state) => End(resetGameBehaviourDictionary, state.behaviour);

    /// <summary>Going on with the same action starts no cooldown, and neither does posting up again.</summary>
    private bool IsValidAdditionalCondition(ID id, bool allowSameBehav) => id switch
    {
        ID.StuckPostUp => false,
        ID.Postup => character!.lastBehav is not (ID.Postspin or ID.Postup),
        _ => allowSameBehav || id != character!.lastBehav,
    };

    private void End<T>(Dictionary<T, List<int>> indexes, T id)
        where T : notnull
    {
        if (indexes.TryGetValue(id, out List<int>? ended))
        {
            foreach (int index in ended)
            {
                RemoveSchedule(index);
            }
        }
    }
}
