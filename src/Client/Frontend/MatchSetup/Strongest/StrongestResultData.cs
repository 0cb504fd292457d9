/// <summary>What a duel of one position brought each of its two players.</summary>
public sealed class StrongestResultData
{
    public int pos;
    public int uid1;
    public int rank1;
    public int first_win1;
    public int pos_coin1;
    public int get_pos_coin1;
    public int uid2;
    public int rank2;
    public int first_win2;
    public int pos_coin2;
    public int get_pos_coin2;

    /// <summary>Says to one of the two what it has brought him.</summary>
    public string Tell(int uid)
    {
        if (pos == 0)
        {
            return Localization.Localize("DUELS_RESULT_COMPUTER");
        }

        (int rank, int first, int got) = uid == uid1 ? (rank1, first_win1, get_pos_coin1) : (rank2, first_win2, get_pos_coin2);
        string place = string.Format(
            Localization.Localize(rank == 0 ? "DUELS_RESULT_LOW" : "DUELS_RESULT"),
            Localization.Localize($"FIRST_POSITION_{(ZanraLobby2Game.SelectPro)(pos - 1)}"), rank);
        string won = first == 1 ? $"   {Localization.Localize("DUELS_RESULT_FIRST")}" : "";
        return $"{place}{won}   [:medal] +{got}";
    }
}
