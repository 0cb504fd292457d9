using Newtonsoft.Json.Linq;
using Sideline;
using Kind = PopBackpackWin.PopBackpackWinType;

/// <summary>Introduces a skill, and teaches it to the character whom the player looks at.</summary>
public sealed class KoLearnSkillUI : Component
{
    public Label txt_name = null!;
    public DrawingView img_icon = null!;
    public Label txt_coin = null!;
    public Label txt_cash = null!;
    public Label txt_operation = null!;
    public Label txt_des = null!;

    private Action<StudySkillData>? action;

    /// <summary>The skill and its prices. A reply may write to it, so it is not the catalogue's own.</summary>
    public StudySkillData? studySkillData { get; private set; }

    /// <summary>Who would learn it; none for somebody whom the account has not.</summary>
    public CharacterData? cd { get; private set; }

    private static UserData User => UsersDataManager.instance.playUserData;

    /// <summary>Shows a skill.</summary>
    /// <param name="study">Its row in the catalogue.</param>
    /// <param name="learned">Called when he has learned it.</param>
    public void SetData(StudySkillData study, Action<StudySkillData>? learned)
    {
        cd = UsersDataManager.instance.GetPlayerById(Ko_GameMyCharacters.charID);
        (studySkillData, action) = (study with { }, learned);
        SkillText.Show(study.id, img_icon, txt_name, txt_operation, txt_des);
        ShowGain(SkillStep.Of(study.id));
        (txt_coin.Text, txt_cash.Text) = ($"{study.needCoin}", $"{study.needCash}");
        Object.Active = true;
    }

    /// <summary>He is to learn it for coins.</summary>
    public void OnClickLearn()
    {
        if (!IsReady())
        {
            return;
        }

        if (User.coin < studySkillData!.needCoin)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("PLAYERTRAININFO3"), Object);
            return;
        }

        Learn(PaymentType.Coin);
    }

    /// <summary>He is to learn it for gems.</summary>
    public void OnCostCashStudySkill()
    {
        if (!IsReady())
        {
            return;
        }

        if (User.cash < studySkillData!.needCash)
        {
            Utile.PopBanlanceNotEnoughWin(PaymentType.Cash);
            return;
        }

        Learn(PaymentType.Cash);
    }

    /// <summary>He has learned it. Who asked for it may show another skill here at once.</summary>
    public void OnSuccessStudySkill(JToken detail)
    {
        if (studySkillData is null)
        {
            return;
        }

        Ko_GameMyCharacters.charID = detail.Int("playerid", Ko_GameMyCharacters.charID);
        studySkillData.id = detail.Int("skill_id", studySkillData.id);
        Object.Active = false;
        action?.Invoke(studySkillData);
    }

    public void OnClickCancel() => Object.Active = false;

    /// <summary>
    /// Whoever knows a skill already is told of what he has, and what the next level adds; what it is good for he has found out.
    /// </summary>
    private void ShowGain(SkillStep next)
    {
        int level = cd is null ? 0 : UsersDataManager.instance.LevelOf(cd.characterID, next.Skill);
        txt_name.Text = SkillText.NameOf((next with { Level = Math.Max(1, level) }).Id);
        if (level > 0 && next.Level > level)
        {
            bool isOldEnough = cd!.level >= studySkillData!.needPlayerLevel;
            txt_des.Text = string.Format(
                Localization.Localize(isOldEnough ? "SKILLS_NEXT" : "SKILLS_NEXT_FROM"),
                next.Level, studySkillData.needPlayerLevel) + '\n' + SkillGain.Of(next, level);
        }
    }

    private bool IsReady()
    {
        if (studySkillData is null || cd is null)
        {
            return false;
        }

        bool isOldEnough = cd.level >= studySkillData.needPlayerLevel;
        if (!isOldEnough)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("PLAYERSKILL4"), Object);
        }

        return isOldEnough;
    }

    private void Learn(PaymentType currency)
    {
        int id = studySkillData!.id;
        int type = SkillDataManager.instance.GetSkillDataByID(id)?.type ?? SkillData.Ordinary;
        View.Of(this)?.Ask(
            HttpModule.instance.LearnSkill(User.sid, cd!.characterID, type, id, (int)currency),
            OnSuccessStudySkill,
            asker: txt_coin.Object.GetInParents<Button>()?.Object.Parent?.Transform);
    }
}
