using BackEnd;

namespace Coach;

/// <summary>
/// Somebody who has come to a stage of the story: he has won each before it at the first try, with two stars of three. What
/// that has paid is spent on skills, the cheapest first, for all slots that his level opens, and on their next levels. His
/// mentors are those whom everybody begins with.
/// </summary>
internal static class Career
{
    private const int StarsOfStage = 2;

    /// <summary>The type of a skill, and of a slot for one, that is no style.</summary>
    private const int Ordinary = 1;

    private static IEnumerable<Story.Story_Stage> Stages
    {
        get
        {
            LoneScene.Prepare();
            ZanraGameStoryDataLoader.LoadStoryMapData();
            return ZanraGameStoryDataLoader.Stages;
        }
    }

    /// <summary>What the stages ask for, by their numbers, in the game's words.</summary>
    public static Dictionary<int, string[]> Tasks()
    {
        using GameProcess game = new();
        return Stages.ToDictionary(
            stage => stage.ID,
            stage => stage.star_condition.Select(task => Utile.StarCondition(task.type, task.value)).ToArray());
    }

    /// <summary>Goes to a stage from the lobby, with one of the characters that an account can begin with.</summary>
    public static void GoTo(int stage, int character)
    {
        Story.Story_Stage chosen = Stages.First(each => each.ID == stage);
        int won = stage - 1;
        int exp = won * Economy.Rule("win_exp");
        (int ofAccount, int level) = (Economy.AccountLevel(exp), Economy.CharacterLevel(exp));

        UsersDataManager account = UsersDataManager.instance;
        account.playUserData.level = ofAccount;
        account.playerList =
        [
            .. new[] { character, Economy.Rule("start_character") }.Distinct()
                .Select(id => new CharacterData { characterID = id, level = level }),
        ];
        account.playerList[0].equipSkills = Learn(character, level, CoinsAfter(won, ofAccount));
        account.ShowLobbyCharacterID = LineUp.FirstSkinOf(character).id;
        int[] mentors = Economy.Rules("start_mentors");
        MentorDataManager.ReadOwn($$$"""
            [{"err": 0, "detail": {
                "page": 1, "frags": 0, "page_coin": 0,
                "page_list": [{"page": 1, "coach_id": {{{mentors[0]}}}, "assist": 2}],
                "coach_list": [{"insid": 1, "id": {{{mentors[0]}}}}, {"insid": 2, "id": {{{mentors[1]}}}}]}}]
            """);
        SinglePlay.StartStage(chosen, LineUp.For(chosen));
    }

    /// <summary>What an account has been given by the story alone.</summary>
    private static int CoinsAfter(int won, int level)
    {
        Table.Row[] stages = [.. Table.Of("story_stages").Rows.Take(won)];
        return Economy.Rule("start_coin")
            + stages.Sum(stage => Coins(stage, "first_rewards"))
            + Table.Of("account_levels").Rows.Take(level).Sum(reached => Coins(reached, "rewards"))
            + Table.Of("story_chapters").Rows.Sum(chapter =>
            {
                int stars = StarsOfStage * stages.Count(stage => stage.Number("part") == chapter.Number("part"));
                return Enumerable.Range(1, 3).Sum(
                    box => chapter.Number($"stars{box}") <= stars ? Coins(chapter, $"rewards{box}") : 0);
            });

        static int Coins(Table.Row row, string rewards)
            => Reward.List(row.Text(rewards)).Sum(reward => reward.Kind == RewardKind.Coin ? reward.Value : 0);
    }

    private static List<uint> Learn(int character, int level, int coins)
    {
        int slots = Table.Of("skill_slots").Rows.Count(
            slot => slot.Number("type") == Ordinary && slot.Number("level") <= level);
        Dictionary<int, SkillStep> learned = [];
        foreach (SkillOffer offer in SkillRequests.OffersTo(character)
            .Where(offer => offer.Type == Ordinary && offer.Level <= level).OrderBy(offer => offer.Coins))
        {
            SkillStep step = SkillStep.Of(offer.Id);
            bool isNext = learned.ContainsKey(step.Skill) || (step.Level == 1 && learned.Count < slots);
            if (isNext && offer.Coins <= coins)
            {
                (learned[step.Skill], coins) = (step, coins - offer.Coins);
            }
        }

        return [.. learned.Values.Select(step => (uint)step.Id)];
    }
}
