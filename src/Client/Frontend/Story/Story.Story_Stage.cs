using Ko;

public sealed partial class Story
{
    /// <summary>A match of the story, with fixed teams and three tasks for stars.</summary>
    public sealed class Story_Stage
    {
        public int map = 1;
        public int ID;

        /// <summary>Its chapter.</summary>
        public int part;
        public string name_en = "";
        public string name_ch = "";
        public string name_ko = "";
        public string stage_des = "";
        public string desc = "";
        public int plot_id;
        public string icon = "";

        /// <summary>How many play on each side.</summary>
        public int game_mode;

        /// <summary>The row of the computer's table that says how strong it is here.</summary>
        public int scenceID;
        public int isTransfer;
        public StoryTeam self_team = new();
        public StoryTeam enermy_team = new();
        public List<RewardData> first_pass_reward = [];
        public List<RewardData> common_pass_reward = [];
        public List<Story_Star_Condition> star_condition = [];
        public List<string> intro_position_posList = [];

        public ZanraLobby2Game.GameMode Mode => ZanraLobby2Game.GameMode.SINGLE_1ON1 + (game_mode - 1);

        /// <summary>The mentors that the user's team is lent for it.</summary>
        public List<int> Mentors { get; init; } = [];

        /// <summary>The trophies of the user's team and of the other one, which bring their cheerleaders.</summary>
        public List<int> Trophies { get; init; } = [];

        /// <summary>What the players of the user's team, and those of the other one, can do together; 0 for nothing.</summary>
        public List<int> Synergies { get; init; } = [];

        /// <summary>What each of them is especially good at, in the same way.</summary>
        public List<int> Potentials { get; init; } = [];

        /// <summary>The court on which it is played.</summary>
        public int Court { get; init; }

        /// <summary>What it is called in the player's language. To set it sets the English name.</summary>
        public string name
        {
            get => LocalUserData.language switch
            {
                Language.CHN when name_ch.Length > 0 => name_ch,
                Language.KOR when name_ko.Length > 0 => name_ko,
                _ => name_en,
            };
            set => name_en = value;
        }

        public Story? Story => ChaptersOf(map)?.ElementAtOrDefault(part - 1);

        /// <summary>Whether the story ends with it.</summary>
        public bool IsLast => Story is { IsFinalStory: true, story_stage: [.., { } last] } && last.ID == ID;

        /// <summary>Whether it has never been cleared.</summary>
        public bool isFirstReward => Cleared is null;

        public int StageStarCount => Cleared?.star ?? 0;

        /// <summary>The places of the tasks for which the player has his stars.</summary>
        public List<int> TasksDone => Cleared?.Tasks ?? [];

        public bool IsPass => StageStarCount > 0;

        /// <summary>Whether the player has reached it, and its chapter lets him in.</summary>
        public bool IsOpen => ID <= PublicGameData.CurrentOpenedStoryStage?.ID && Story?.IsRestrctionRemove == true;

        private SStory.SStory_Stage? Cleared => ProgressOf(map, part)?.stagelist.Find(stage => stage.ID == ID);

        public override string ToString()
            => $"Map:{map},ID:{ID},Part:{part},Plot_ID:{plot_id},MyTeam:{self_team},EnemyTeam:{enermy_team}";
    }

    /// <summary>One side of a stage.</summary>
    public sealed class StoryTeam
    {
        /// <summary>Against its name: the players' skins.</summary>
        public List<int> playerID = [];

        /// <summary>How hard each of them plays.</summary>
        public List<int> hardList = [];

        public override string ToString()
            => string.Concat(playerID.Select(id => $"{CharacterDataManager.instance.GetSkinDataByID(id)}\n"));
    }

    /// <summary>A task that earns a star.</summary>
    public sealed class Story_Star_Condition
    {
        public int type;

        /// <summary>What must be reached.</summary>
        public int value;
    }
}
