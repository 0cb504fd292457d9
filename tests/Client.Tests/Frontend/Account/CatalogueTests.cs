using Sideline;
using Tables;

public class CatalogueTests : AccountGame
{
    [Fact]
    public void Every_character_has_a_first_skin_a_rule_and_words_in_both_languages()
    {
        Assert.NotEmpty(CharacterDataManager.characterList);
        Assert.All(CharacterDataManager.skinList, skin =>
        {
            Assert.Equal(1000 + skin.model, skin.id);
            Assert.True(AssetBundleLoader.Has($"assets/zanrashare/res/sounds/{skin.audio}.ogg"), $"the greeting of {skin.id}");
        });
        Assert.All(CharacterDataManager.characterList, character =>
        {
            Assert.Equal(character.characterID, Catalogue.GetModelId(character.characterID));
            Assert.Contains(character.position, CharacterDataManager.dicMvpRule);
            Assert.Contains(character.position, SkillDataManager.instance.tempEquippedSkillDatas);
        });
        Assert.Equal(1102, Catalogue.GetIDByIDAndIndex(2, 2));
        Assert.Equal(("PF", "null", 1000, 1014), (
            Catalogue.GetCharacterPositionByID(3), Catalogue.GetNameByID(1001), Catalogue.GetIDByID(1000),
            Catalogue.GetIDByID(14)));
        Assert.Equal(CharacterDataManager.characterList.Count + 5, UserHeadFrameDataManager.HeadDataList?.Count);
        foreach (Ko.Language language in (Ko.Language[])[Ko.Language.ENG, Ko.Language.CHN])
        {
            Ko.LocalUserData.language = language;
            string[] names = [.. Enumerable.Range(0, 500).Select(_ => Utile.GetRandomName())];
            Assert.All(names, name => Assert.Equal(
                (language == Ko.Language.ENG, true, true),
                (name.All(char.IsAscii), CommonFunc.CheckInputString(name) <= PublicGameData.SetName, CommonFunc.CheckGreenWord(name))));
            Assert.InRange(names.Distinct().Count(), 400, 500);
            CSVReadManager parts = CSVReadManager.instance;
            Assert.DoesNotContain(
                from first in language == Ko.Language.ENG ? parts.userFirstNameTable : parts.ChineseFirstNameTable
                from second in language == Ko.Language.ENG ? parts.userNameTable : parts.ChineseSecondNameTable
                select first + second,
                name => !ShieldMessageManager.Instance.SetPass(name, isName: true));
            Assert.All(
                DivisionDataManager.instance.divisionList, division => Assert.DoesNotContain('_', division.name));
            Assert.All(CharacterDataManager.characterList, character => Assert.DoesNotContain(
                "HeroTale", Localization.Localize($"HeroTale{LineUp.SkinOf(character.characterID).id}")));
        }
    }

    [Fact]
    public void What_flies_round_a_look_in_a_match_flies_round_it_in_the_lobby_and_nowhere_else()
    {
        Assert.NotEmpty(ModelEffectTable.GetRowList());
        foreach (ModelEffectTable.Row row in ModelEffectTable.GetRowList())
        {
            FigureView view = new SceneObject(row.effectName).Add<FigureView>();
            view.Object.Add<CharacterFigure>(figure => figure.Model = row.modexIndex);
            Game.Run(1);

            Assert.True(view.Stage.FindBelow(row.effectName)?.GetInChildren<ParticleSystem>()?.Count > 0, row.effectName);
            Assert.Empty(Game.Engine.Drawables.Particles);
            view.Object.DestroyNow();
        }
    }

    [Fact]
    public void Every_skill_has_a_picture_and_says_in_both_languages_what_to_press_and_what_it_is_good_for()
    {
        int[] skills = [.. SkillReviewDatas.instance.characters.Values
            .SelectMany(character => character.animations.Select(motion => motion.skillId)).Distinct()];
        Assert.NotEmpty(skills);
        foreach (Ko.Language language in (Ko.Language[])[Ko.Language.ENG, Ko.Language.CHN])
        {
            Ko.LocalUserData.language = language;
            Assert.All(skills, skill =>
            {
                Assert.NotEqual($"SKILLNAME{skill}", Localization.Localize($"SKILLNAME{skill}"));
                Assert.Matches(@"^[^*]+\*[^*]+$", Localization.Localize($"SKILLDESC{skill}"));
                Assert.True(AssetBundleLoader.Has(
                    $"assets/zanralobby/res/unpackedimages/skillicon/skill_{skill}.png"), $"the picture of {skill}");
            });
        }
    }

    [Fact]
    public void No_two_skills_of_one_player_have_the_same_picture()
        => Assert.All(SkillReviewDatas.instance.characters, character =>
        {
            int[] skills = [.. character.Value.animations.Select(motion => SkillStep.Of(motion.skillId).Skill).Distinct()];
            IEnumerable<string> alike = skills
                .GroupBy(skill => AssetBundleLoader.LoadAsset<Sideline.Drawing>(
                    $"assets/zanralobby/res/unpackedimages/skillicon/skill_{skill}.png")?.Icon)
                .Where(group => group.Count() > 1)
                .Select(group => $"{group.Key}: {string.Join(", ", group)}");
            Assert.True(skills.Length > 20, $"{character.Key} has {skills.Length} skills");
            Assert.Empty(alike);
        });

    [Fact]
    public void A_special_move_looks_like_no_other_and_like_none_of_the_buttons_beside_it()
    {
        const string buttons = "Assets/ZanraGame/Res/UIResources/Buttons/";
        string?[] icons =
        [
            .. Gallery.Library.Manifest.Assets
                .Where(path => path.StartsWith(buttons, StringComparison.OrdinalIgnoreCase)
                    && !path.Contains("_pressed", StringComparison.Ordinal))
                .Concat(VimorTable.GetRowList().Select(row => row.charBehavID).Distinct()
                    .Select(move => string.Format(ABNameConst.SkillIconPath, move)))
                .Select(path => AssetBundleLoader.LoadAsset<Sideline.Drawing>(path)?.Icon)
                .Where(icon => icon != ""),
        ];

        Assert.True(icons.Length > 70);
        Assert.Equal(icons.Distinct(), icons);
    }

    [Fact]
    public void What_can_be_trained_is_found_by_its_number_and_nothing_else_is()
    {
        TrainDataManager training = TrainDataManager.instance;
        Assert.Equal(("BONUS3", ""), (training.GetAttributeName(3), training.GetAttributeName(99)));
        Assert.Equal((0.8f, 0), (training.GetStayTrainRateValue(2), training.GetStayTrainRateValue(9)));
        Assert.Equal(200, training.GetTrainLeveleDataByLevel(2)?.coin);
        Assert.Equal([(1, 0), (2, 1)], training.GetTrainDataByID(1)!.itemList.Select(gain => (gain.attrValue1, gain.attrValue2)));
        Assert.Null(training.GetTrainDataByID(9));
    }

    [Fact]
    public void The_lists_in_a_skins_cells_skip_what_is_too_short_and_a_wrong_number_keeps_the_rows_before_it()
    {
        static string Row(string model, string character = "2")
            => $"{model},{character},2,n,f,,,,,1099,0,0,0,p,a,b,s,,,0,"
            + "1;60;5|2;120;9;x,0,1,4|3;7,0,2;50,fx;hand|a;b;c,1,0,,,0,,,,,,,,0,,\n";

        TableException error = Assert.Throws<TableException>(
            () => CharacterDataManager.ReadSkins("titles\n" + Row("99") + Row("98", "//2") + Row("x")));

        SkinData skin = Assert.Single(CharacterDataManager.skinList);
        Assert.Equal(4, error.Line);
        Assert.Equal([(2, 120L, 9)], skin.skinPriceList.Select(price => (price.type, price.time, price.cash)));
        Assert.Equal([(3, 7)], skin.skinAddAttributeList.Select(bonus => (bonus.type, bonus.value)));
        Assert.Equal([("fx", "hand")], skin.effectPoseList.Select(pose => (pose.effectpath, pose.bones)));
        Assert.Equal(
            (PaymentType.Cash, 50, "p.fbx"), (skin.attr_currency?.paymentType, skin.attr_currency?.value, skin.prefab));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(99, 1)]
    [InlineData(100, 2)]
    [InlineData(122_499, 49)]
    [InlineData(9_000_000, 50)]
    public void Experience_has_its_level(int exp, int level)
        => Assert.Equal(level, ExpDataManager.instance.NearestLevel(exp));

    [Fact]
    public void A_positions_first_level_has_its_cells_side_by_side_and_later_ones_between_their_increases()
    {
        HeroDataManager.instance.ClearAll();
        HeroDataManager.instance.Read(HeroDataManager.HeroType.C, "x\n9,90,91\nx\n1,10,20\n2,1,11,2,22\n");

        HeroDataLevelTable table = HeroDataManager.instance.getHeroDataLevelTable(HeroDataManager.HeroType.C)!;
        HeroData second = HeroDataManager.instance.GetLevelHeroAttributeDictionary(HeroDataManager.HeroType.C)[2];
        Assert.Equal((0, 90), (table.fullLevelData.level, table.fullLevelData.dunk));
        Assert.Equal([(10f, 20f), (11f, 22f)], table.heroLevelData.Select(row => (row.dunk, row.layInShot)));
        Assert.Equal((1, 2), (second.dunkAdd, second.layInShotAdd));
    }

    [Fact]
    public void The_story_follows_the_progress_that_the_back_end_reports()
    {
        List<Story> chapters = PublicGameData.StoryMap[1];
        Assert.Equal([5, 5, 5], chapters.Select(chapter => chapter.StageCount));
        Assert.Equal((-1, true, true), (chapters[0].CurrentStage, chapters[1].NotPass, chapters[2].IsFinalStory));
        Assert.Equal([1014], chapters[0].story_stage[2].self_team.playerID);

        SStory first = new() { serverpart = 1, stagelist = [new(1, 3), new(2, 0)] };
        PublicGameData.StoryFinishedList = [first];
        Assert.Equal((3, 3, true), (chapters[0].CurrentStage, chapters[0].FinishedStar, chapters[0].Passing));
        Assert.Equal((false, false), (chapters[0].story_stage[1].isFirstReward, chapters[0].story_stage[1].IsPass));

        first.stagelist = [.. Enumerable.Range(1, 5).Select(id => new SStory.SStory_Stage(id, 3))];
        Assert.Equal(
            (-2, false, true), (chapters[0].CurrentStage, chapters[1].NotPass, chapters[0].IsEnableGetLastStarReward));
        PublicGameData.CurrentOpenedStory = chapters[1];
        Assert.False(chapters[1].IsRestrctionRemove);
        Account.playUserData.level = 2;
        Assert.True(chapters[1].IsRestrctionRemove);
    }

    [Fact]
    public void Previews_of_skills_read_their_presses()
    {
        SkillReviewDatas previews = new();

        previews.Read(
            "titles\n7,MD,m03,JUMPSHOT,1,2,3,0.5,clip,201,1.5,\"13ox_0.5,skipped,9_x\"\n7,GA,,?,,,,,,202,,\n");

        Assert.Equal(("MD", "03"), (previews.GetCharBodyTypeByID(7), previews.characters[7].modelIndex));
        Assert.Equal(
            [(3, 'x', 0.5f), (-1, '0', 0f)],
            previews.GetAnimItemClipBySkillID(7, 201)!.cmds!.Select(press => (press.dir, press.cmd, press.duration)));
        Assert.Equal(SkillReviewDatas.AnimationType.CrowdControl, previews.GetAnimItemClipBySkillID(7, 202)?.type);
    }
}
