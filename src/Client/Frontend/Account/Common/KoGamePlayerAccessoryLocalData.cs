/// <summary>Makes room for the accessories, which the scripts list.</summary>
public static class KoGamePlayerAccessoryLocalData
{
    public static void LoadData() => ClearAll();

    public static void ClearAll() => PublicGameData.paDataList.Clear();
}
