using Quorra;

/// <summary>An account: who it is, how far it has come and what lies in its purses.</summary>
public sealed class UserData
{
    /// <summary>The session that every request names. It is a secret: never log it.</summary>
    public string sid = "";
    public int uid;

    /// <summary>The name that others see; empty until the player has chosen one.</summary>
    public string userName = "";
    public int coin;
    public int cash;
    public int gamecoin;
    public int skill_point;
    public int exp;
    public int challengeCoin;
    public int achievementID;

    /// <summary>How many cards for a change of name it holds.</summary>
    public int nameCard;
    public int active_point;

    /// <summary>The best stage of the ladder so far. Smaller is better; 0 is none.</summary>
    public int max_stage;

    /// <summary>The head that saved replays show. The one in use is <see cref="UsersDataManager.headID"/>.</summary>
    public int headId;
    public int guildID;
    public int mvp;
    public int serverid;
    public int playerFrag;
    public int skinFrag;

    /// <summary>The score for fair play, which opens or closes modes.</summary>
    public int credit;
    public int gTitle;
    public int mentorid;
    public int maxMysteryPlayerId;

    private int _level;

    /// <summary>The account's level. Setting it tells the screens and the scripts.</summary>
    public int level
    {
        get => _level;
        set
        {
            string message = _level >= 1 && _level < value ? "LevelUp" : "LevelInited";
            _level = value;
            if (PublicGameData.currentServer is { } server && this == UsersDataManager.instance.playUserData)
            {
                Ko.LocalUserData.NoteAccount(server, this);
            }

            AppFacade.Instance.SendMessageCommand(message);
            Util.CallMethod("Game", "EventSendMessage", message);
        }
    }

    /// <summary>The level of privilege.</summary>
    public int prerogative { get; set; }
}
