using System.Collections;
using Sideline;
using Row = GameResultHeroSlot.GameResultHeroSlotData;

/// <summary>One of the user's characters after a match: his experience fills, and he may rise a level.</summary>
public sealed class GameResultMyHeroInfoSlot : Component
{
    private const string LevelUpEffect = "assets/zanralobby/res/effect/Levelup_Character.prefab";
    private const float StepsOfAFill = 100;

    public Label level1 = null!;

    /// <summary>A second label for the same level.</summary>
    public Label? level2;
    public Label heroNameLabel = null!;
    public Bar? levelUpSlider;

    /// <summary>Says what the new level brings. A click shows the rest.</summary>
    public SceneObject checkTipObj = null!;
    public Label Tip = null!;
    public SceneObject levelUpObj = null!;
    public Label expTxt = null!;

    /// <summary>The character's experience.</summary>
    public Bar userExpSlider = null!;
    public DrawingView headIcon = null!;
    public SceneObject lightObj = null!;
    public DrawingView PositionImg = null!;
    public SceneObject levelObj = null!;
    public SceneObject? doubleObj;
    public bool doubleActivityOpenFlag;

    [SetByCode]
    public Row? data;
    public int curHeroID;
    public int preLevel;
    public int curLevel;

    /// <summary>Seconds between two steps of the bar.</summary>
    public float costTime = 0.02f;

    /// <summary>He has risen, so there is something to show in detail.</summary>
    public bool isShow;

    /// <summary>Bears the colour of the side that he played on.</summary>
    public Panel Back = null!;

    /// <summary>Says why one whom the account does not own gains nothing.</summary>
    public SceneObject Borrowed = null!;

    private static ExpDataManager Levels => ExpDataManager.instance;

    /// <summary>Shows a row. The table may say under "doubleActivity" that the gain is doubled.</summary>
    public void SetData(Row row, LuaTable? table = null)
    {
        data = row;
        if (bool.TryParse(table?["doubleActivity"]?.ToString(), out bool isDoubled))
        {
            doubleActivityOpenFlag = isDoubled;
        }

        UpdateUI();
    }

    public void UpdateUI()
    {
        if (data is null || CharacterDataManager.instance.GetSkinByMode(data.charID) is not { } skin)
        {
            return;
        }

        KoGameResultDataLoader? result = Ko_GameResult.instance?.resultDataLoader;
        CharacterData? owned = UsersDataManager.instance.GetPlayerById(skin.playerID);
        expTxt.Object.Active = data.addexp > 0;
        heroNameLabel.Text = Utile.GetCharacterName(skin);
        Back.Style = data.team == 0 ? "card-home" : "card-away";
        Likeness.Show(data.charID, headIcon, PositionImg, data.team);
        curHeroID = skin.playerID;
        levelUpObj.Active = lightObj.Active = checkTipObj.Active = false;
        doubleObj?.Active = doubleActivityOpenFlag && data.addexp > 0;
        Borrowed.Active = owned is null;
        preLevel = result?.myHeroIDDictionary?.GetValueOrDefault(data.charID, preLevel) ?? preLevel;
        curLevel = owned?.level ?? 1;
        ShowLevel(preLevel);
        ShowExperience(data, result?.myHeroExpDictionary?.GetValueOrDefault(data.charID) ?? 0, owned);

        // A borrowed player has played at the account's level, which is none of his own.
        bool isShielded = LuaScriptMgr.Instance is { IsOpen: true, lua: { } scripts }
            && scripts.Find("GameData.IsShieldGrade") is true;
        levelObj.Active = owned is not null && !isShielded;
    }

    /// <summary>A routine that fills a bar from one figure to another, out of dValue, and then shows a level.</summary>
    public IEnumerator OnUpdateExp(
        float curValue, float newValue, float dValue, Bar slider, int level, float stepSeconds, Action? callback)
    {
        // Towards a goal of nothing or less the steps would never arrive.
        float shown = newValue > 0 ? curValue : 0;
        (float first, double begin) = (shown, Time.Now);
        while (shown < newValue)
        {
            // Where frames are longer than steps, several steps are due at once.
            float steps = 1 + MathF.Floor((float)(Time.Now - begin) / stepSeconds);
            shown = Math.Min(first + (steps * newValue / StepsOfAFill), newValue);
            slider.Value = dValue > 0 ? shown / dValue : 0;
            yield return Wait.Seconds(stepSeconds);
        }

        slider.Value = dValue > 0 ? shown / dValue : 0;
        ShowLevel(level);
        callback?.Invoke();
    }

    /// <summary>Celebrates a new level, which reaches from pre to next, and fills its bar up to now.</summary>
    public void OnUpdateLastEffect(
        float pre, float now, float next, Bar slider, int level, float ignored, float stepSeconds)
    {
        slider.Value = 0;
        levelUpObj.Active = lightObj.Active = true;
        checkTipObj.Active = isShow;
        string news = SkillDataManager.instance.NewsOf(curHeroID, preLevel, curLevel);
        Tip.Text = news.Length > 0 ? news : Localization.Localize("RESULT_SEE_GAINS");
        ResultEffect.Put(LevelUpEffect, levelUpObj);
        if (level < Levels.GetPlayerMaxLevel())
        {
            Run(OnUpdateExp(0, now - pre, next - pre, slider, level, stepSeconds, null));
        }
        else
        {
            ShowLevel(Levels.GetPlayerMaxLevel());
            slider.Value = 1;
        }
    }

    public void OnClickBtn()
    {
        if (isShow)
        {
            OnShowLevelUpHeroAttributeAdd();
        }
    }

    public void OnShowLevelUpHeroAttributeAdd()
        => KoPOPWINMgr.ShowPOPWin(new GameResultHeroAttributeAddDetailContext(data?.charID ?? 0, preLevel, curLevel));

    private void ShowLevel(int level)
    {
        level1.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), level);
        level2?.Text = level1.Text;
    }

    private void ShowExperience(Row row, int before, CharacterData? owned)
    {
        isShow |= preLevel > 0 && preLevel < curLevel;
        if (curLevel >= Levels.GetPlayerMaxLevel())
        {
            ShowLevel(curLevel);
            (userExpSlider.Value, expTxt.Text) = (1, Localization.Localize("RESULT_MAX"));
            return;
        }

        expTxt.Text = string.Format(Localization.Localize("RESULT_GAIN"), row.addexp);
        if (preLevel > curLevel || !Object.ActiveInScene)
        {
            return;
        }

        (int now, int next) = owned is null ? (0, 0) : (owned.exp, Levels.GetHeroExpByLevel(curLevel + 1));
        (int from, int reached) = (Levels.GetHeroExpByLevel(preLevel), Levels.GetHeroExpByLevel(curLevel));
        Run(preLevel == curLevel
            ? OnUpdateExp(before - from, now - from, next - from, userExpSlider, curLevel, costTime, null)
            : OnUpdateExp(
                before - from, reached - from, reached - from, userExpSlider, curLevel, costTime,
                () => OnUpdateLastEffect(reached, now, next, userExpSlider, curLevel, 0, costTime)));
    }
}
