using Sideline;

namespace Zanra;

/// <content>What the whole of a team looks like.</content>
public sealed partial class CharacterManager
{
    /// <summary>
    /// Gives a player his team's finish; opponents may be grey, if the user wants to tell them apart at once.
    /// </summary>
    public void ApplyDefaultTeamShader(Character character)
    {
        if (ReplayManager.isHighlightMode || GameManager.Current.m_bMyObserverMode)
        {
            return;
        }

        bool isOpponent = Character.user is { } user && character.team != user.team;
        ApplyShader(character, isOpponent && GlobalConfigureManager.SET_OPPONENT_GRAY ? grayScale : defaultShader);
    }

    /// <summary>Gives players' bodies their colours back; what they wear stays as it is.</summary>
    public void ApplyDefaultShader(List<Character> characters)
    {
        foreach (Character character in characters)
        {
            Finish(character.skinnedMeshRenderer, defaultShader);
        }
    }

    /// <summary>Greys everybody but the player whom a highlight is about.</summary>
    public void SetCharacterColorForHighlight(Character? highlightCharacter)
    {
        foreach (Character character in allCharacters)
        {
            character.StopShaderCoroutine();
            ApplyShader(character, character == highlightCharacter ? defaultShader : grayScale);
        }
    }

    public void HideCharacterAccessories(bool hide)
    {
        foreach (Character character in allCharacters)
        {
            character.HideAccessories(hide);
        }
    }

    /// <summary>Shows over the user's player that the server answers slowly.</summary>
    public void ShowBadWifi()
    {
        const string Sign = "fx_bad_wifi";
        if (GameModeHelper.singlePlay)
        {
            return;
        }

        bool isObserver = GameManager.Current.m_bMyObserverMode;
        bool isSlow = !isObserver && Messenger.m_fLatency > MINIMUM_LATENCY;
        foreach (Character character in allCharacters)
        {
            bool isComputer = character.charType == CharacterType.AI_ORIGINAL;
            if (character.effect.OrNull() is null || (!isObserver && !isComputer && character != Character.user))
            {
                continue;
            }

            bool isShown = character.effect.IsPlaying(Sign);
            bool isHeldUp = isSlow && !isComputer;
            if (isShown && !isHeldUp)
            {
                character.effect.Stop(Sign);
            }
            else if (isHeldUp && !isShown && !ReplayManager.skipCharacterEffect)
            {
                character.effect.Play(Sign);
            }
        }
    }
}
