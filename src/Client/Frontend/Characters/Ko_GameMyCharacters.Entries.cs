using Sideline;

/// <content>The ways on from here.</content>
public sealed partial class Ko_GameMyCharacters
{
    /// <summary>A newcomer meets mentors in the story first.</summary>
    private const int FirstLevelWithMentors = 3;

    /// <summary>Leads to those who help the whole team.</summary>
    public SceneObject Mentors = null!;
    public SceneObject Drinks = null!;

    /// <summary>Shows him from near. He need not be the player's, and is not new.</summary>
    public void OnClickShow3DPanel()
        => KoPOPWINMgr.ShowPOPWin(new MyPlayerNewAddedPanelContext(CurrentSkinID, experienceTime: -1));

    public void ShowRecord() => UIContextMgr.Push(new KoGameCharacterDetailContext(CurrentSkinID));

    public void ShowRatings()
        => KoPOPWINMgr.ShowPOPWin(new KoHeroAttributeUIWinContext((int)REWARDTYPE.CHARACTER, charID));

    public void OnEnterAccessory()
    {
        if (LobbyGuard.IsSingleTouch)
        {
            UIContextMgr.Push(new KoGamePlayerAccessoryContext(CurrentSkinID));
        }
    }

    public void ShowStory() => KoPOPWINMgr.ShowPOPWin(new MyPlayerInfoContext(charID));

    /// <summary>Leads to what he learns. Of somebody whom the player has not he can look at it.</summary>
    public void ShowSkills()
    {
        if (!LobbyGuard.IsOpen(FunTag.Character_Skill))
        {
            return;
        }

        if (HasCharacter)
        {
            UIContextMgr.Push(new Ko_GamePlayerSkillContext());
        }
        else
        {
            KoPOPWINMgr.ShowPOPWin(new SkillReviewUIWinContext(charID));
        }
    }

    public void ShowRunes()
    {
        if (LobbyGuard.IsOpen(FunTag.Function_Skill))
        {
            UIContextMgr.Push(new ZanraGameRuneContext());
        }
    }

    public void ShowMentors()
    {
        if (LobbyGuard.IsOpen(FunTag.Function_Mentor))
        {
            UIContextMgr.Push(new Ko_GameCoachContext());
        }
    }

    /// <summary>Leads to the drinks that the bag holds for him.</summary>
    public void ShowDrinks() => KoPOPWINMgr.ShowPOPWin(new DrinksWinContext(charID));

    public void OnClickSkillTraining() => OnSaveGameXml();

    /// <summary>Goes to an empty court with whom the player looks at.</summary>
    public void OnSaveGameXml()
    {
        if (LobbyGuard.CanLeave())
        {
            SinglePlay.StartFreeCourt(charID);
        }
    }

    public void OnClickReturn() => Back();

    public void OnEnterCharacterTrain()
    {
        if (LobbyGuard.IsSingleTouch)
        {
            Utile.OpenTrain(charID);
        }
    }

    public void SetModelActive(string command, bool show) => facade.SendMessageCommand(command, show);

    /// <summary>Has the matches against people ready, to which the tutorial leads on.</summary>
    public void Guide_PreLoadRookie() => UIContextMgr.PreLoad(new Ko_GameRookieModeContext());

    public void Gudie_GotoRookie()
    {
        KoPOPWINMgr.HideAllWin();
        UIContextMgr.SacrificeSelfPush(new Ko_GameRookieModeContext());
    }
}
