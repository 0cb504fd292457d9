using Sideline;

/// <content>The list of characters: by position, the favourites first.</content>
public sealed partial class Ko_GameMyCharacters
{
    /// <summary>Lists some characters, and looks at the first if nobody is looked at yet.</summary>
    /// <param name="list">Records of the catalogue.</param>
    /// <param name="flag">Whether the list begins anew, and not where the player was in it.</param>
    public void UpdateList(List<CharacterData> list, bool flag)
    {
        TakeUpWhatIsOwned(list);
        tempPlayerList.Clear();
        tempPlayerList.AddRange(Account.InOrder(list));
        if (Catalogue.GetCharacterDataByID(charID) is null)
        {
            SelectFirstCharacter(tempPlayerList);
        }

        if (!Object.ActiveInScene)
        {
            return;
        }

        if (flag)
        {
            rectare_heroSlots.InitializeWithData(tempPlayerList, initAfter: () => ScrollTo(charID), objects: [this]);
        }
        else
        {
            rectare_heroSlots.Refill(tempPlayerList, this);
        }

        ShowCharacter();
    }

    public void UpdateCharacterList(bool flag) => UpdateList(CharacterDataManager.characterList, flag);

    public void ShowPlayers() => UpdateCharacterList(false);

    /// <summary>Lists those who play one of two positions; an empty one is nobody's.</summary>
    public void UpdateHeroListByPosition(string position1, string position2, bool flag) => UpdateList(
        CharacterDataManager.characterList.FindAll(character => character.position.Length > 0
            && (character.position == position1 || character.position == position2)),
        flag);

    public void OnClickHeroAll() => ChooseTab(0);

    public void OnClickHeroC() => ChooseTab(1);

    public void OnClickHeroF() => ChooseTab(2);

    public void OnClickHeroG() => ChooseTab(3);

    /// <summary>Chooses the present tab anew.</summary>
    public void AutoUpdateHero() => ChooseTab(tabIndex is >= 1 and <= 3 ? tabIndex : 0);

    /// <summary>Lists the characters of the present tab.</summary>
    public void UpdateSwipe(bool flag)
    {
        switch (PublicDataManager.TabIndex)
        {
            case 0:
                UpdateCharacterList(flag);
                break;
            case 1:
                UpdateHeroListByPosition("C", "", flag);
                break;
            case 2:
                UpdateHeroListByPosition("PF", "SF", flag);
                break;
            case 3:
                UpdateHeroListByPosition("PG", "SG", flag);
                break;
        }
    }

    /// <summary>The same after somebody has been bought.</summary>
    public void BuyHeroAfterUpdateSwipe(int id) => UpdateSwipe(true);

    public void SelectFirstCharacter(List<CharacterData> list)
        => charID = list is [{ } first, ..] ? first.characterID : charID;

    /// <summary>The favourites first, the latest of them at the top.</summary>
    public List<CharacterData> SortPlayerList(List<CharacterData> list)
        => [.. list.OrderByDescending(character => Account.MarkedPlayerIndex(character.characterID))];

    private static void TakeUpWhatIsOwned(List<CharacterData> list)
    {
        foreach (CharacterData character in list)
        {
            character.end_time = Account.GetPlayerById(character.characterID)?.end_time ?? 0;
            Account.PrepareCharSortData(character);
        }
    }

    /// <summary>
    /// Shows what has become of those who are listed, such as bought, each in his place: whoever moved up at once would
    /// push the others from under the mouse.
    /// </summary>
    private void ShowInPlace()
    {
        TakeUpWhatIsOwned(tempPlayerList);
        rectare_heroSlots.Refill(tempPlayerList, this);
        ShowCharacter();
    }

    /// <summary>Brings somebody into view. One near the top is seen from there, unless it must be sure.</summary>
    private void ScrollTo(int id, bool isSure = false)
    {
        float place = (float)tempPlayerList.FindIndex(character => character.characterID == id) / tempPlayerList.Count;
        if ((isSure || place > 0.25f) && rectare_heroSlots.rect is { } view)
        {
            view.Offset = view.Limit * Math.Max(place, 0);
        }
    }

    private void ChooseTab(int tab)
    {
        MarkTab(tab);
        UpdateSwipe(true);
    }

    private void MarkTab(int tab)
    {
        tabs.SetContents(tab);
        TabData.RestChosen(tabs.obj_tab, tab);
        tabIndex = PublicDataManager.TabIndex = tab;
    }
}
