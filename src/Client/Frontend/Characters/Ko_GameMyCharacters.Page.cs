using Sideline;

/// <content>The character who is looked at: his looks, his ratings, and what can be done with him.</content>
public sealed partial class Ko_GameMyCharacters
{
    private const int WhatHeWears = -1;

    public CharacterFigure Figure = null!;
    public Label Role = null!;

    /// <summary>How easy he is to play.</summary>
    public Bar Ease = null!;
    public RatingSheet Sheet = null!;
    public ScrollableAreaController Looks = null!;
    public Label LookName = null!;
    public ZanraGameSkinAttributeTip Bonus = null!;

    /// <summary>Makes him a favourite, or one no more.</summary>
    public Button Favourite = null!;

    /// <summary>Leads to an empty court, once the account has him.</summary>
    public SceneObject Practice = null!;

    /// <summary>The one large step: to buy what is shown, or to have him play in it.</summary>
    public Button Go = null!;
    public Label GoWords = null!;

    /// <summary>What stands there instead for him who plays already.</summary>
    public SceneObject Chosen = null!;

    private static bool HasCharacter => Catalogue.GetCharacterDataByID(charID)?.IsOwnerCharacter == true;

    /// <summary>He stands in the lobby, in the look that is shown.</summary>
    private static bool IsChosen => HasCharacter && Account.IsCurrentUseSkin(CurrentSkinID)
        && Account.ShowLobbyCharacterID == CurrentSkinID;

    /// <summary>The account has to buy him, or plays with him on trial and can keep him.</summary>
    private static bool IsForSale
        => !HasCharacter || (IsChosen && !Account.IfHasThisHeroCompletely(charID));

    /// <summary>Whether the account can use the shown look.</summary>
    private static bool HasLook => Account.HoldsSkin(CurrentSkinID);

    /// <summary>Shows everybody, beginning with whom the context names: what the script's "Open" does.</summary>
    public void ShowPage()
    {
        Mentors.Active = Account.playUserData.level >= FirstLevelWithMentors;
        if (wcontext is { heroID: > 0 } wish)
        {
            bool isLook = wish.heroID >= Account.characterCount;
            charID = isLook ? Catalogue.GetCharacterIDBySkinID(wish.heroID) : wish.heroID;
            CurrentSkinID = isLook ? wish.heroID : WhatHeWears;
            wish.heroID = -1;
            ChooseTab(0);
        }
        else if (tabIndex < 0)
        {
            (charID, CurrentSkinID) = (Catalogue.GetCharacterIDBySkinID(Account.ShowLobbyCharacterID), WhatHeWears);
            ChooseTab(0);
        }
        else
        {
            // The view is a new one, without a list, when the player comes back from another scene.
            MarkTab(tabIndex);
            if (tempPlayerList.Count == 0)
            {
                UpdateSwipe(true);
            }
            else
            {
                ShowInPlace();
            }
        }
    }

    /// <summary>Looks at somebody.</summary>
    public void Choose(int id)
    {
        charID = id;
        ShowCharacter();
        rectare_heroSlots.NotifyCell(tempPlayerList.FindIndex(character => character.characterID == id));
    }

    /// <summary>Looks at him in another look.</summary>
    public void TryOn(SkinData look)
    {
        CurrentSkinID = look.id;
        ShowCharacter();
    }

    /// <summary>The large button was pressed.</summary>
    public void GoOn()
    {
        if (IsForSale || !HasLook)
        {
            BuyShown();
            return;
        }

        int look = CurrentSkinID;
        Ask(
            Http.ChangePlaySkin(Sid, charID, look),
            _ => UpdateSwipe(false),
            asker: Go,
            keep: _ => Account.ShowLobbyCharacterID = look);
    }

    private void ShowCharacter()
    {
        if (Catalogue.GetCharacterDataByID(charID) is not { } character)
        {
            return;
        }

        if (Catalogue.GetCharacterIDBySkinID(CurrentSkinID) != charID)
        {
            CurrentSkinID = LineUp.SkinOf(charID).id;
        }

        SkinData look = Catalogue.GetSkinDataByID(CurrentSkinID) ?? LineUp.SkinOf(charID);
        Figure.Show(look.model);
        if (Figure.Body is { } body)
        {
            KoOutModle.Enliven(body, look);
        }

        Role.Text = Localization.Localize($"HEROCONTROL{character.location}");
        Ease.Value = character.control * 0.25f;
        Sheet.Show(
            charID,
            character.IsOwnerCharacter ? character.Level : 1,
            bonus: HasLook ? look.Bonus : null,
            isOwn: character.IsOwnerCharacter);
        Looks.Refill(Catalogue.GetSkinDataListByPlayerID(charID), this);
        LookName.Text = look.skinIndex == SkinData.First ? "" : Localization.Localize($"skinname_{look.id}");
        bool wasOrdinary = !Bonus.Object.Active;
        Bonus.Object.Active = look.skinIndex != SkinData.First;
        Bonus.SetData(look);
        if (wasOrdinary && Bonus.Object.Active)
        {
            Bonus.Show();
        }

        Favourite.Object.Active = HasCharacter;
        Favourite.Icon = Account.IsSettedOftenUse(charID) ? "star" : "star-line";
        Drinks.Active = HasCharacter && DrinksWin.Own.Count > 0;
        Practice.Active = HasCharacter && !CommonData.FindFunTag(FunTag.Single_Teach);
        Go.Object.Active = IsForSale || !IsChosen;
        Chosen.Active = !Go.Object.Active;
        GoWords.Text = Localization.Localize(
            IsForSale ? "PLAYERS_BUY" : !HasLook ? "PLAYERS_BUY_LOOK" : "PLAYERS_PICK");
    }

    /// <summary>Offers the character, or for one whom the player has, the look.</summary>
    private void BuyShown()
    {
        List<ShopBaseInfo> offers = IsForSale ? UsersDataManager.playerInfoList : UsersDataManager.skinInfoList;
        int wanted = IsForSale ? charID : CurrentSkinID;
        if (offers.Find(offer => offer.rewardData?.RewardKey == wanted) is { } offer)
        {
            Ko_GameShop.Sell(offer, ShowInPlace);
        }
        else
        {
            KoGameMainUIStart.Toast("PLAYERS_NOT_SOLD");
        }
    }
}
