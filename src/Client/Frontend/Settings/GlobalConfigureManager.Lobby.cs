/// <content>What the lobby alone asks for: it knows the account.</content>
public static partial class GlobalConfigureManager
{
    public static int SET_MENTOR_UNLOCK_LEVEL
    {
        get => Stored.Get(CommonData.SetUnLockLevel + UsersDataManager.sdkUID, 0);
        set => Stored.Set(CommonData.SetUnLockLevel + UsersDataManager.sdkUID, value);
    }

    /// <summary>
    /// Orders characters for a list: the owned ones first, and among them the one who was marked last.
    /// </summary>
    public static int PLAYER_SORT_FUNC(CharacterData data1, CharacterData data2)
    {
        int order = Standing(data2.sortData).CompareTo(Standing(data1.sortData));
        return order != 0 ? order : PLAYERDATA_SORT_FUNC(data1, data2);

        static (bool, int) Standing(CharacterSortData keys)
            => (keys.hasThisHero, keys.hasThisHero ? keys.markIndex : 0);
    }

    /// <summary>Who has played more goes first, then who wins more often, then the catalogue decides.</summary>
    private static int PLAYERDATA_SORT_FUNC(CharacterData data1, CharacterData data2)
    {
        return Merit(data2).CompareTo(Merit(data1));

        static (int, float, int) Merit(CharacterData character) => (
            character.sortData.lpd?.TotalNum ?? 0,
            character.sortData.lpd?.Rate ?? 0,
            (character.sortData.cd ?? character).sortIndex);
    }
}
