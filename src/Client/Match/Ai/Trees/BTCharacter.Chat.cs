using Sideline;
using Sideline.Trees;
using Mode = ZanraLobby2Game.GameMode;

namespace Zanra;

/// <content>Among people the computer's players chat too: seldom, and after a moment's thought.</content>
public sealed partial class BTCharacter
{
    // All in seconds of played time.
    private readonly float sendEmotion_cooltime = 20;
    private float sendEmotion_pretime = 1;
    private float sendEmotion_delaytime = 1;
    private float sendEmotion_time;
    private bool isSendEmotion;

    /// <summary>Nobody listens in single play, and who plays for a person, or in his name, does not speak for him.</summary>
    private bool isSilent
        => m_character is not { uID: 0, numberOfChanges: 0 }
            || ZanraLobby2Game.Instance.gameMode is Mode.SINGLE_1ON1 or Mode.SINGLE_2ON2 or Mode.SINGLE_3ON3
                or Mode.TUTORIAL or Mode.TRAINING or Mode.BASIC_TRAINING;

    public Status SendAIChat(AIChatType chat)
    {
        if (isSilent)
        {
            return Status.Failure;
        }

        if (chat != AIChatType.None && IsTimeToSpeak())
        {
            // A match server leaves it to each client to say it in its own language.
            string key = $"AICHATTYPE_{(int)chat}";
            GameManager.Current.chatHandler.Send(new Chat
            {
                charId = m_character.charID,
                messageKey = GameModeHelper.isMatchServer ? key : Localization.Localize(key),
                toSameTeam = chat is AIChatType.Good1 or AIChatType.Good5,
            });
        }

        return chat != AIChatType.None && isSendEmotion ? Status.Running : Status.Success;
    }

    public Status SendEmotion(AIEmotionType emotion_type)
    {
        if (emotion_type == AIEmotionType.NONE || isSilent)
        {
            return emotion_type == AIEmotionType.NONE ? Status.Success : Status.Failure;
        }

        if (IsTimeToSpeak())
        {
            GameManager.Current.chatHandler.Send(
                new Emoticon { charId = m_character.charID, messageKey = emotion_type.ToString() });
        }

        return isSendEmotion ? Status.Running : Status.Success;
    }

    /// <summary>Begins the pause before a message, and is true once when it is over.</summary>
    private bool IsTimeToSpeak()
    {
        if (sendEmotion_pretime > playedTime)
        {
            return false;
        }

        if (!isSendEmotion)
        {
            sendEmotion_delaytime = Chance.Play.Range(0f, 1f);
            sendEmotion_time = playedTime + sendEmotion_delaytime;
            isSendEmotion = true;
            return false;
        }

        if (playedTime - sendEmotion_time < sendEmotion_delaytime)
        {
            return false;
        }

        sendEmotion_pretime = playedTime + sendEmotion_cooltime;
        isSendEmotion = false;
        return true;
    }
}
