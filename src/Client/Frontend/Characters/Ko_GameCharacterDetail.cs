/*
 * Shows one character at a time with his level, grades and match record, and lets the player step
 * through the whole catalogue. Refresh passes the look's id to a script function, while
 * ShowHeroDetail, the arrows and the chooser lead to ShowInfo, which fills the screen. ShowInfo
 * sets data and heroLv before it has the grades worked out, because those read both. Match records
 * are asked for once per character and kept in BattleDic while the screen lives.
 */
using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>What a character has done in all his matches, and how he is rated.</summary>
[NeedsTweens(
    "CharacterDetailIn", "CharacterDetailBattleIn", "CharacterDetailAttributeIn",
    "CharacterDetailBattleOut", "CharacterDetailAttributeOut")]
public sealed partial class Ko_GameCharacterDetail : KoUIBehaviour
{
    public static Ko_GameCharacterDetail? instance { get => field.OrNull(); private set; }

    public Label characterName = null!;
    public Label characterHight = null!;
    public Label characterLevel = null!;
    public Icon characterPosImg = null!;
    public CharacterView View = null!;

    /// <summary>Covers one whom the player has not.</summary>
    public SceneObject TabObj = null!;
    public HeroIconTween hiTween = null!;
    public LuaTarget luatarget = null!;

    public Label battleTotalLabel = null!;
    public Label winRateLabel = null!;

    /// <summary>Points, assists, rebounds, threes, blocks, steals and loose balls, each with its average.</summary>
    public List<RecordLine> Lines = [];

    /// <summary>What has been asked for, by character.</summary>
    public readonly Dictionary<int, BattleData> BattleDic = [];

    /// <summary>The look that is shown.</summary>
    public int charID;

    public KoGameCharacterDetailContext? wcontext => context as KoGameCharacterDetailContext;

    /// <summary>His record in the catalogue.</summary>
    public CharacterData? data { get; private set; }

    /// <summary>
    /// The player's own level with this character, or 1 for one whom he has not.
    /// </summary>
    public int heroLv { get; private set; } = 1;

    private static CharacterDataManager Catalogue => CharacterDataManager.instance;

    private static UsersDataManager Account => UsersDataManager.instance;

    public override void Refresh()
    {
        // The context decides who is shown; without one the look shown last stays.
        charID = wcontext?.charID ?? charID;
        luatarget.InvokeLuaMethod("ShowCharacterDetail", charID);
    }

    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        CommonFunc.RestartTweenPair("CharacterDetailBattleIn", "CharacterDetailAttributeIn");
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        CommonFunc.RestartTweenPair("CharacterDetailBattleOut", "CharacterDetailAttributeOut");
    }

    /// <summary>
    /// Takes the look's id from the first argument and ignores the rest.
    /// </summary>
    public void ShowHeroDetail(object?[] arguments)
    {
        Object.Active = true;
        ShowInfo(ScriptValue.To<int>(arguments.FirstOrDefault()));
    }

    /// <summary>Shows whom a look belongs to.</summary>
    public void ShowInfo(int skinId)
    {
        charID = skinId;
        // A look or character that the catalogue lacks leaves the screen as it was. Only charID
        // has changed by then.
        if (Catalogue.GetSkinDataByID(skinId) is not { } look
            || Catalogue.GetCharacterDataByID(look.playerID) is not { } character)
        {
            return;
        }

        TurnPage();
        CommonFunc.TweenRestartById("CharacterDetailIn");
        data = character;
        heroLv = character.IsOwnerCharacter ? character.Level : 1;
        TabObj.Active = !character.IsOwnerCharacter;
        View.LoadCharacter(character.characterID);
        characterPosImg.Id = $"pos-{character.position}";
        characterName.Text = Utile.GetCharacterName(look);
        characterHight.Text = $"{character.height} cm";
        characterLevel.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), heroLv);
        // Needs data and heroLv from above, and has to run before the grades are shown, which read
        // what it finds.
        FindRatings();
        ShowGeneralState();
        // Shows the kept record at once, or zeros until the answer arrives, so the figures of the
        // previous character don't linger.
        UpdatePlayerBattle(BattleDic.GetValueOrDefault(character.characterID));
        // A record that is already kept is not asked for again, so matches played since then don't
        // appear while this screen lives.
        if (!BattleDic.ContainsKey(character.characterID))
        {
            Ask(Http.GetPlayerBattleDetail(character.characterID), OnSuccessBatttleDetail);
        }
    }

    public void OnClickLeftBtn() => Step(-1);

    public void OnClickRightBtn() => Step(1);

    /// <summary>Lets the player choose out of all.</summary>
    public void OnChoosePlayer() => KoPOPWINMgr.ShowPOPWin(new ChooseYourCharacterContext(
        Catalogue.GetCharacterIDBySkinID(charID),
        CharacterDataManager.characterList,
        id => ShowInfo(Catalogue.GetSkinIdByCharacterId(id))));

    public void OnClickReturn() => Back();

    /// <summary>Shows totals and averages; none for one who has not played.</summary>
    public void UpdatePlayerBattle(BattleData? battle)
    {
        // No record and a record without matches are treated alike, as 0 games.
        int games = battle?.Total ?? 0;
        battleTotalLabel.Text = $"{games:N0}";
        // The check for 0 games avoids a division by zero. 7 wins in 12 games are 58.33, shown as
        // 58 %.
        winRateLabel.Text = $"{(games < 1 ? 0 : MathF.Round(battle!.Win * 100f / games))} %";
        // The order has to match that of Lines, since each line takes its figure by place. Dunks
        // are in the record but have no line here.
        int[] figures = games < 1 ? [] :
        [
            battle!.Score, battle.Assist, battle.Rebound, battle.ThreePoints, battle.Block, battle.Steal, battle.Loose,
        ];
        // Goes through all lines even without figures: places beyond the array give 0, which
        // clears what stood there.
        foreach ((int place, RecordLine line) in Lines.Index())
        {
            line.Show(figures.ElementAtOrDefault(place), games);
        }
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        BattleDic.Clear();
        // Gives up the shared reference only if it still points here; a newer screen may have
        // taken it over already.
        instance = ReferenceEquals(instance, this) ? null : instance;
    }

    private void OnSuccessBatttleDetail(JToken detail)
    {
        // The reply calls rebounds "backboard"; the other keys resemble the fields.
        BattleData battle = new()
        {
            Total = detail.Int("total", 0),
            Win = detail.Int("win", 0),
            Score = detail.Int("score", 0),
            Assist = detail.Int("assist", 0),
            Rebound = detail.Int("backboard", 0),
            ThreePoints = detail.Int("threepoints", 0),
            Dunk = detail.Int("dunk", 0),
            Steal = detail.Int("steal", 0),
            Block = detail.Int("block", 0),
            Loose = detail.Int("loose", 0),
        };
        BattleDic.TryAdd(Catalogue.GetCharacterIDBySkinID(charID), battle);
        UpdatePlayerBattle(battle);
    }

    private void Step(int way)
    {
        hiTween.Play(way);
        List<CharacterData> all = CharacterDataManager.characterList;
        // Searches by character and not by look, since several looks can belong to one. The place
        // is -1 if nobody is shown yet or he is not in the list.
        int place = all.FindIndex(each => each.characterID == data?.characterID);
        // From nowhere, a step on leads to 0, the first, and a step back to -1, which wraps round
        // to the last.
        int next = place < 0 ? Math.Min(way, 0) : place + way;
        // Adding the count before the remainder keeps the index from being negative. With 10
        // characters, place 0 and a step back give (-1 + 10) % 10 = 9, and place 9 and a step on
        // give 20 % 10 = 0.
        ShowInfo(Catalogue.GetSkinIdByCharacterId(all[(next + all.Count) % all.Count].characterID));
        // Refresh reads the look from the context, so without this it would return to the one with
        // whom the screen was opened. It has to follow ShowInfo, which sets charID.
        wcontext?.charID = charID;
    }

    /// <summary>What a character has done in all his matches.</summary>
    public sealed class BattleData
    {
        public int Total;
        public int Win;
        public int Score;
        public int Assist;
        public int Rebound;
        public int ThreePoints;
        public int Dunk;
        public int Steal;
        public int Block;
        public int Loose;

        /// <summary>
        /// Derived and not sent: every match that was not won counts as lost.
        /// </summary>
        public int Lose => Total - Win;
    }
}
