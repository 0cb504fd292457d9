using System.Collections;
using Sideline;

namespace Zanra;

/// <content>States that arrive for a player, tested and timed before they reach him.</content>
public sealed partial class CharacterManager
{
    private Routine? stateResendCoroutine;

    /// <summary>Takes a state that has arrived for a player.</summary>
    /// <param name="charID">Whose state it is.</param>
    /// <param name="isServer">
    /// The authority speaks to the client that simulates him; otherwise that client speaks to the others.
    /// </param>
    /// <param name="characterState">The record, which becomes the player's own.</param>
    public void HandleCharacterState(uint charID, bool isServer, CharacterState characterState)
    {
        if (characterState.turn != GameManager.Current.state.turn)
        {
            return;
        }

        GameManager.Current.m_fLastPacketReceiveTime = GameTime.local;
        if (Character.GetByID(charID) is not { } character)
        {
            TypeDebug.err(TypeDebug.LogType.PacketReceive, "Unknown Character : ", charID);
            return;
        }

        if (character.GetZanraBehaviour(characterState.behaviour) is { } action)
        {
            if (action.NeedReceivePacketAgain(characterState, out float delay, out bool haveReturn))
            {
                StateResend(delay, charID, isServer, characterState);
            }

            if (haveReturn)
            {
                return;
            }

            characterState = action.ReconstructState(characterState);
        }

        character.m_bReCalc = false;
        if (!GameModeHelper.singlePlay)
        {
            ApplyReceivedState(character, isServer, characterState);
        }
    }

    private void StateResend(float delay, uint charID, bool isServer, CharacterState characterState)
    {
        stateResendCoroutine?.Stop();
        stateResendCoroutine = Run(StateResendCoroutine(delay, charID, isServer, characterState));
    }

    private IEnumerator StateResendCoroutine(float delay, uint charID, bool isServer, CharacterState characterState)
    {
        yield return Wait.Seconds(delay);
        characterState.time += delay;
        characterState.resended = true;
        HandleCharacterState(charID, isServer, characterState);
        stateResendCoroutine = null;
    }
}
