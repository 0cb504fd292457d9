/// <summary>How often a player has won.</summary>
public class LobbyPlayerData
{
    /// <summary>The character.</summary>
    public int PlayerId;
    public string PlayerName = "";
    public int TotalNum;
    public int WinNum;
    public int LoseNum;

    /// <summary>The rate that the player has been shown.</summary>
    public float preRate;

    private float _rate;

    /// <summary>The share of matches that he has won.</summary>
    public float Rate
    {
        get => _rate;
        set
        {
            if (preRate == 0)
            {
                preRate = _rate;
            }

            _rate = value;
        }
    }
}
