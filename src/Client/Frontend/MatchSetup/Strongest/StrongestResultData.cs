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
}
