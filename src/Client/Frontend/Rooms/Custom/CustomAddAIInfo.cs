using Sideline;

/// <summary>Puts a player of the computer on the first empty seat of a team, for everybody in the room.</summary>
public sealed class CustomAddAIInfo : Component
{
    /// <summary>The keys of the positions' names, in the order of the buttons: C, PF, SF, PG, SG.</summary>
    private static readonly string[] s_positions = ["中锋", "大前锋", "小前锋", "组织后卫", "得分后卫"];

    private static readonly string[] s_positionNames = ["C", "PF", "SF", "PG", "SG"];

    public List<TabData> tabDatas = [];

    /// <summary>The team that is being filled: 1 or 2.</summary>
    public int team;
    public int tabIndex;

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

    /// <summary>A character as he sits in the room.</summary>
    internal static FriendData Describe(int character)
    {
        int position = Array.IndexOf(
            s_positionNames, CharacterDataManager.instance.GetCharacterPositionByID(character));
        return new()
        {
            uid = 0,
            iconid = CharacterDataManager.instance.GetFirstSkinData(character)?.id ?? 0,
            name = "AI-" + (position < 0 ? "" : Localization.Localize(s_positions[position])),
        };
    }

    /// <summary>A character of a position; another for each seat of a team.</summary>
    private static int Choose(int position, int seat)
    {
        List<CharacterData> fitting = CharacterDataManager.characterList.FindAll(each
            => CharacterDataManager.instance.GetCharacterPositionByID(each.characterID) == s_positionNames[position]);
        return fitting[seat % fitting.Count].characterID;
    }

    private void Add(int position)
    {
        tabIndex = position;
        TabData.Choose(tabDatas, position);
        Ko_GameCustomMode? room = Ko_GameCustomMode.instance;
        if (room?.SeatsOf(team).Find(seat => seat.GetData() is null) is { } empty)
        {
            int character = Choose(position, empty.index);
            FriendData player = Describe(character);
            empty.SetData(player, isMaster: false);
            room.userDataDictionary.TryAdd(empty.index, player);
            if (PublicGameData.teamId != 0)
            {
                HttpModule.instance.AddRoomComputer(PublicGameData.teamId, empty.index, character);
            }
            else
            {
                room.Plan.Computers[empty.index] = character;
            }
        }

        room?.CheckTeamByIndex(team);
        OnClose();
    }
}
