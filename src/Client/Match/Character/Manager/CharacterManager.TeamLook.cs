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

        bool isOpponent = Character.user.OrNull() is { } user && character.team != user.team;
        ApplyShader(character, isOpponent && GlobalConfigureManager.SET_OPPONENT_GRAY ? grayScale : defaultShader);
    }
}
