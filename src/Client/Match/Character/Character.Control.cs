/*
 * Decides which controls of the player are switched on. The manual setter and ChangeUserPlayMode
 * both go through HandOver, which sets the user's control and the two AI controls together. While
 * manual is set, ManualUpdate feeds recorded states in instead.
 */
using Sideline;

namespace Zanra;

/// <content>Who drives the player: his user, the AI, or a recording.</content>
public sealed partial class Character
{
    /// <summary>Recorded states drive the player, and nobody else does.</summary>
    public bool manual
    {
        get => _manual;
        set
        {
            // Characters of other types just get the flag; their controls stay as they are.
            if (charType == CharacterType.USER_ORIGINAL)
            {
                HandOver(toUser: !value, toAI: false);
            }
            else if (charType == CharacterType.AI_ORIGINAL)
            {
                HandOver(toUser: false, toAI: !value);
            }

            _manual = value;
        }
    }

    public static void SetManualAll(bool isManual)
    {
        foreach (Character character in GetAll())
        {
            character.manual = isManual;
        }
    }

    /// <summary>Takes a recorded state over.</summary>
    public void ManualUpdate(CharacterState manualState)
    {
        if (_manual)
        {
            // A clone, so that what the player does to his state doesn't alter the recording.
            state = manualState.DeepClone();
            NotifyStateChanged(true);
        }
    }

    /// <summary>
    /// Swaps the two controls alone: charType, userCharID and aiBehaviourControl stay as they are,
    /// unlike in ChangeUserPlayMode.
    /// </summary>
    public void TurnOnAI()
    {
        Switch(aiControl, true);
        Switch(userControl, false);
    }

    public void TurnOffAI()
    {
        Switch(aiControl, false);
        Switch(userControl, true);
    }

    /// <summary>Switches a player of the user's side between the user and the AI.</summary>
    public void ChangeUserPlayMode(CharacterType characterType)
    {
        if (characterType == charType)
        {
            return;
        }

        // Must come before HandOver, which reads charType through IsSelfDeepLearningAI.
        charType = characterType;
        if (characterType is not (CharacterType.AI_ORIGINAL or CharacterType.USER_ORIGINAL))
        {
            return;
        }

        bool toUser = characterType == CharacterType.USER_ORIGINAL;
        HandOver(toUser, toAI: !toUser);
        Hud?.plays.cooldownTime?.SetElementsAlpha(charID, toUser ? 1f : 0f);
        if (toUser)
        {
            userCharID = charID;
            _user = null;
        }
        else if (userCharID == charID)
        {
            // Given up only if he was the user's character; another player's ID stays. The cached
            // _user is cleared along with it, since it belonged to the old ID.
            userCharID = 0;
            _user = null;
        }

        CharacterManager.Instance?.SetAIControl(charID, !toUser);
        Messenger.Subscribe(Message.Channel.CHARACTER_SERVER(charID));
    }

    private static void Switch(Component? control, bool on)
    {
        if (control != null)
        {
            control.Enabled = on;
        }
    }

    /// <summary>
    /// With both arguments false nobody drives him, as under manual. A learned policy takes the
    /// place of aiBehaviourControl, so for it toAI switches on aiControl alone.
    /// </summary>
    internal void HandOver(bool toUser, bool toAI)
    {
        Switch(userControl, toUser);
        Switch(aiControl, toAI);
        Switch(aiBehaviourControl, toAI && !IsSelfDeepLearningAI);
    }
}
