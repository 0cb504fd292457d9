/// <summary>The window that says what a skill is. Without one it only closes it.</summary>
public sealed class KoSkillDetailInfoContext(SkillData? sdata) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwiniii/skillDetailInfo.prefab",
    ["ZanraGame_MyCharacter/MyCharacterModel/GamePlayerSkill/WIN"]),
        IExample
{
    public KoSkillDetailInfoContext()
        : this(null)
    {
    }

    public static Context? Example => SkillDataManager.instance.skillList is [SkillData first, ..]
        ? new KoSkillDetailInfoContext(first)
        : null;

    public readonly SkillData? sdata = sdata;
}
