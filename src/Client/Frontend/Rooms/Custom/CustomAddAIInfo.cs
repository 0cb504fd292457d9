using Sideline;

/// <summary>
/// Puts a player of the computer on the first empty seat of a team. He sits only on this screen, and until the next
/// list of members comes or the match is started.
/// </summary>
public sealed class CustomAddAIInfo : Component
{
    /// <summary>The keys of the positions' names, in the order of the buttons: C, PF, SF, PG, SG.</summary>
    private static readonly string[] s_positions = ["中锋", "大前锋", "小前锋", "组织后卫", "得分后卫"];

    private static readonly string[] s_positionNames = ["C", "PF", "SF", "PG", "SG"];

    public List<TabData> tabDatas = [];

    /// <summary>The team that is being filled: 1 or 2.</summary>
    public int team;
    public int tabIndex;

    /// <summary>The button by which each seat was last filled.</summary>
    private readonly Dictionary<int, int> _positionOfSeat = [];

    public void ShowAddInfo(int team)
    {
        this.team = team;
        Object.Active = true;
        tabDatas.ForEach(tab => tab.SetCheck(false));
    }

    public void ClickTab1() => Add(0);

    public void ClickTab2() => Add(1);

    public void ClickTab3() => Add(2);

    public void ClickTab4() => Add(3);

    public void ClickTab5() => Add(4);

    public void OnClose() => Object.Active = false;

    /// <summary>A character of the position that was chosen for a seat; another for each seat of a team.</summary>
    public int CharacterOn(int seat)
    {
        string position = s_positionNames[_positionOfSeat.GetValueOrDefault(seat)];
        List<CharacterData> fitting = CharacterDataManager.characterList.FindAll(
            each => CharacterDataManager.instance.GetCharacterPositionByID(each.characterID) == position);
        return fitting[seat % fitting.Count].characterID;
    }

    private void Add(int position)
    {
        tabIndex = position;
        TabData.Choose(tabDatas, position);
        Ko_GameCustomMode? room = Ko_GameCustomMode.instance;
        if (room?.SeatsOf(team).Find(seat => seat.GetData() is null) is { } empty)
        {
            FriendData player = new() { uid = 0, name = "AI-" + Localization.Localize(s_positions[position]) };
            empty.SetData(player, isMaster: false);
            _positionOfSeat[empty.index] = position;
            room.userDataDictionary.TryAdd(empty.index, player);
        }

        room?.CheckTeamByIndex(team);
        OnClose();
    }
}
