using Sideline;

namespace Zanra;

/// <content>How the players are told apart.</content>
public partial class CharacterManager
{
    /// <summary>Sets the mark under every player, his name and the arrows of who plays a whole team again.</summary>
    public void UpdateTeamUI()
    {
        if ((GameManager.Current.m_bMyObserverMode ? Get(m_uMainObserverID) : Character.user) is not { } me)
        {
            return;
        }

        foreach (Character character in allCharacters)
        {
            character.mark.OrNull()?.Set(UICharacterMark.ModeOf(character, me));
            character.ui?.nametag?.ResetNameTag();
        }

        UpdateControlChangeIndicator();
    }

    /// <summary>Marks whom the user plays and whom he would play next.</summary>
    public void UpdateControlChangeIndicator()
        => UIInMatchIndicator.Instance?.ActivateControlChangeIndicator(Viewer.Played, NextToControl());

    /// <summary>The first of the computer's team-mates after the user, or else the first one before him.</summary>
    private Character? NextToControl()
    {
        if (Viewer.Played is not { } user)
        {
            return null;
        }

        return allCharacters.Skip(allCharacters.IndexOf(user)).Concat(allCharacters).FirstOrDefault(
            each => each != user && each.team == user.team && each.charType == CharacterType.AI_ORIGINAL);
    }
}
