using Sideline;

namespace Zanra;

/// <content>
/// Who plays whom. Whatever only the user's player has is told here whom the user leaves and whom he takes, by
/// <see cref="Character.userDelegate"/>; <see cref="onUserChanged"/> tells the rest of the HUD.
/// </content>
public sealed partial class CharacterManager
{
    /// <summary>The authority has handed a player to somebody else.</summary>
    public void UpdateCharacterType(ChangeCharacterType cmd)
    {
        Character? target = Get(cmd.charID);
        Character? userCharacter = Get(Character.userCharID);
        if (userCharacter is null && GameManager.Current.m_bMyObserverMode)
        {
            userCharacter = Get(m_uObserverTargetID);
        }

        if (target is null || (userCharacter is null && !GameModeHelper.isMatchServer))
        {
            return;
        }

        switch (cmd.type)
        {
            case CharacterType.USER_ORIGINAL:
                // The user has already taken his player back, and may even have gone on to another; only the panel is to be told.
                SetAIControl(cmd.charID, target.isAI);
                break;
            case CharacterType.USER_REMOTE or CharacterType.AI_REMOTE:
                ChangeHands(target, cmd.type);
                break;
            case CharacterType.AI_ORIGINAL:
                if (target is { charType: CharacterType.USER_ORIGINAL })
                {
                    target.userDelegate?.Invoke(false);
                }

                ChangeHands(target, cmd.type);
                target.numberOfChanges++;
                if (target == Character.user && !GameModeHelper.isTeamControl)
                {
                    TellOfTakeOver();
                }

                break;
        }
    }

    /// <summary>The user takes his player back from the AI, which has played for him.</summary>
    public void TakeBack(Character user)
    {
        ChangeHands(user, CharacterType.USER_ORIGINAL);
        Messenger.Send(
            Message.Channel.GAME_SERVER, new ChangeCharacterType { charID = user.charID, type = user.charType });
        user.userDelegate?.Invoke(true);
    }

    /// <summary>Shows on a team-mate's panel whether the AI plays him.</summary>
    public void SetAIControl(uint charID, bool enable)
    {
        if (Get(charID) is { } character && character.team == Viewer.Team)
        {
            GetUICharacter(charID)?.SetAIControl(enable);
        }
    }

    /// <summary>Takes the sign of the AI off a player's panel for good.</summary>
    public void SetAIControlHeadupDisable(uint charID) => GetUICharacter(charID)?.SetShowAIControlHeadup(false);

    /// <summary>The panel that shows a player, or none.</summary>
    public UICharacter? GetUICharacter(uint charID)
    {
        if (GameManager.Instance?.ui.OrNull()?.uiCharacterOriginal.OrNull()?.Object.Parent is not { } panels)
        {
            return null;
        }

        foreach (SceneObject each in panels.Children)
        {
            if (each.Active && each.Get<UICharacter>() is { } panel && panel.IsChararcter(charID))
            {
                return panel;
            }
        }

        return null;
    }

    public void LockControlChange(bool isLocked) => m_bLockControlChange = isLocked;

    /// <summary>Hands the user the next team-mate whom the AI plays, around the team.</summary>
    public void ChangeUserControlPlayerAuto()
    {
        if (!m_bLockControlChange && NextToControl() is { } next)
        {
            ChangeUserControlPlayerManual(next.charID);
        }
    }

    /// <summary>Hands the user a team-mate whom the AI plays, unless the AI is playing for the user too.</summary>
    public void ChangeUserControlPlayerManual(uint nextCharID)
        => ChangeUserControlPlayerManual(Character.userCharID, nextCharID);

    /// <summary>Hands the user another player of his team, and his own to the AI.</summary>
    public void ChangeUserControlPlayerManual(uint previousCharID, uint nextCharID)
    {
        if (Get(previousCharID) is not { charType: CharacterType.USER_ORIGINAL } previous
            || Get(nextCharID) is not { charType: CharacterType.AI_ORIGINAL } next
            || previous.team != next.team)
        {
            return;
        }

        previous.userDelegate?.Invoke(false);
        previous.ChangeUserPlayMode(CharacterType.AI_ORIGINAL);
        next.ChangeUserPlayMode(CharacterType.USER_ORIGINAL);

        // Else the press that brought the user here would count again as soon as the HUD allows it, and send him on.
        next.input.controlChangeEnable = previous.input.controlChangeEnable;
        next.userControl.OrNull()?.ForceUpdateInput();
        next.userDelegate?.Invoke(true);
        SendChangeUserControlPlayer(nextCharID);
        UpdateTeamUI();
        GameManager.Current.ui.OrNull()?.plays.controls?.vimorButton.OrNull()?.Initialize(next);
        onUserChanged?.Invoke(previousCharID, nextCharID);
    }

    /// <summary>Tells the match server whom the user plays now.</summary>
    public void SendChangeUserControlPlayer(uint nextUserCharacterID)
        => Messenger.Send(Message.Channel.GAME_SERVER, new ChangeUserControlPlayer { charID = nextUserCharacterID });

    private void ChangeHands(Character character, CharacterType type)
    {
        SetAIControl(character.charID, type is CharacterType.AI_ORIGINAL or CharacterType.AI_REMOTE);
        character.charType = type;
        Wire(character);
    }

    private void TellOfTakeOver() => GameManager.Current.ui.OrNull()?.popUp?.PopUp(
        PopUpController.PopUpType.type1,
        true,
        new PopUpDetails(Localization.Localize(titleLocalizingKey), Localization.Localize(contentLocalizingKey)),
        true);
}
