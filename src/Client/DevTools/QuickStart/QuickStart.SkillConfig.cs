public sealed partial class QuickStart
{
    /// <summary>
    /// Type of the skills that take five consecutive ids, one row for each level.
    /// </summary>
    private const uint Graded = 1;
    private const uint Passive = 1000;
    /// <summary>
    /// A style has a single row, but its level column holds MostLevels, so SkillLevelByID answers 5
    /// for it.
    /// </summary>
    private const uint Style = 2;
    /// <summary>
    /// LoadProperties and Equip pick skills of this type to add to skillinfos, provided that the
    /// group is a defined CharacterBehaviour.ID.
    /// </summary>
    private const uint Plain = 0;
    /// <summary>
    /// Besides the number of rows that AllLevels makes, this is the upper bound in GetSkillID and
    /// the level written into a style's row.
    /// </summary>
    private const uint MostLevels = 5;

    /// <summary>Skills with five levels, by the action that they give.</summary>
    private static readonly (Skill Skill, uint Group)[] s_gradedSkills =
    [
        (Skill.卡位, 18),
        (Skill.防守姿势, 38),
        (Skill.背打后撤, 40),
        (Skill.虚晃背打转身, 41),
        (Skill.补扣, 103),
        (Skill.自由灌篮, 105),
        (Skill.篮下扣篮, 107),
        (Skill.抛投上篮, 201),
        (Skill.补篮, 202),
        (Skill.背打后仰投篮, 203),
        (Skill.勾手投篮, 205),
        (Skill.左右换手上篮, 207),
        (Skill.急停跳投, 209),
        (Skill.突破上篮, 210),
        (Skill.闪电投篮, 211),
        (Skill.横向漂移投篮, 212),
        (Skill.后仰中投, 217),
        (Skill.后仰3分球, 222),
        (Skill.集中3分球, 227),
        (Skill.换手变向突破, 301),
        (Skill.鱼跃扑球, 304),
        (Skill.向后运球, 307),
        (Skill.突破后撤, 308),
        (Skill.分球, 401),
        (Skill.篮板传球, 404),
        (Skill.冲抢, 505),
        (Skill.侧向盖帽, 603),
        (Skill.指定传球, 701),
        (Skill.假上篮真传, 703),
        (Skill.跳投假动作, 704),
        (Skill.棒球式传球, 705),
        (Skill.超级传球, 709),
    ];

    /// <summary>Styles of special moves.</summary>
    private static readonly (Skill Skill, uint Group)[] s_styles =
    [
        (Skill.背身双手扣篮, 10101),
        (Skill.单手大力补扣, 10301),
        (Skill.胯下换手扣篮, 10111),
        (Skill.dorian扣篮, 10110),
        (Skill.单手投篮, 10003),
        (Skill.小鸟跳投, 10002),
        (Skill.转身3分球, 10004),
        (Skill.自抛自扣, 10112),
        (Skill._360旋转上篮, 10402),
        (Skill.快速上篮_篮下_, 10401),
        (Skill.快速上篮, 10403),
        (Skill.快速投篮, 10010),
        (Skill.单手背身灌篮, 10103),
        (Skill.背身换手灌篮, 10113),
        (Skill.单手灌篮, 10102),
        (Skill.超级战斧灌篮, 10114),
        (Skill.风车灌篮, 10115),
        (Skill.Brenvik扣篮, 10201),
        (Skill.隐秘投篮, 10005),
        (Skill.铅球式投篮, 10006),
        (Skill.拳击投篮, 10007),
        (Skill.金鸡独立投篮, 10008),
        (Skill.小勾手, 10009),
        (Skill.低手挑篮, 10404),
        (Skill.拜佛突破, 10600),
        (Skill.街舞突破, 10601),
    ];

    /// <summary>Skills of a single level.</summary>
    private static readonly (Skill Skill, uint Group)[] s_plainSkills =
    [
        (Skill.击地空接灌篮, 108),
        (Skill.天勾, 208),
        (Skill.螺旋跳投, 213),
        (Skill.快速后撤跳投, 214),
        (Skill.胜利之吻, 215),
        (Skill.暴力卡位, 312),
        (Skill.灵动救球_弃用_, 313),
        (Skill.盖帽抓球, 602),
        (Skill.抢断抓球, 501),
        (Skill.魅影旋风上篮_弃用_, 504),
        (Skill.突破侧向后撤_弃用_, 309),
        (Skill.强力篮板, 402),
        (Skill.天才上篮, 106),
        (Skill.灵性3分球_弃用_, 1215),
        (Skill.炫影暴扣_弃用_, 1216),
        (Skill.神算3分, 225),
        (Skill.灵犀3分, 223),
        (Skill.欢迎来到Vimor市, 224),
        (Skill.魅影转身, 324),
        (Skill.Ossel之吻, 109),
        (Skill.虚幻舞步, 218),
        (Skill.排球大帽, 605),
        (Skill.雷霆之扣, 110),
        (Skill.拦截抓球, 506),
        (Skill.无球空切, 328),
        (Skill.绝杀传球, 710),
        (Skill.转身投篮, 228),
        (Skill.金刚灌篮, 111),
        (Skill.背身过人, 329),
    ];

    /// <summary>Every skill with its levels: number, group, level, type.</summary>
    private static readonly List<uint[]> skillConfig =
    [
        .. s_gradedSkills.SelectMany(skill => AllLevels(skill.Skill, skill.Group, Graded)),
        .. AllLevels(Skill.干扰, 20002, Passive),
        .. s_styles.Select(style => new uint[] { (uint)style.Skill, style.Group, MostLevels, Style }),
        .. s_plainSkills.Select(skill => new uint[] { (uint)skill.Skill, skill.Group, 1, Plain }),
    ];

    /// <summary>The action, passive or style that a skill stands for.</summary>
    public static uint SkillGroupByID(uint id) => RowOf(id)[1];

    public static uint SkillLevelByID(uint id) => RowOf(id)[2];

    public static uint SkillTypeByID(uint id) => RowOf(id)[3];

    /// <summary>
    /// Levels are laid out as consecutive ids from the skill's own number: level 3 adds 2, level 0
    /// is raised to 1 and adds nothing, level 9 is cut to 5 and adds 4. The table isn't consulted,
    /// so for a style or a plain skill a level above 1 gives an id past its single row.
    /// </summary>
    public static int GetSkillID(Skill skill, int level) => (int)skill + Math.Clamp(level, 1, (int)MostLevels) - 1;

    /// <summary>
    /// Searches from the top and takes the first row whose number matches, so ids must not overlap
    /// between skills. An id without a row throws here, which spares the three lookups a null
    /// check.
    /// </summary>
    private static uint[] RowOf(uint id) => skillConfig.Find(row => row[0] == id)
        ?? throw new ArgumentException($"There is no skill {id}: a skill of one level has no second.", nameof(id));

    /// <summary>
    /// Runs while skillConfig is being initialized. Static fields are initialized in the order of
    /// their text, so skillConfig has to stay below the arrays that it reads.
    /// </summary>
    private static IEnumerable<uint[]> AllLevels(Skill skill, uint group, uint type)
    {
        for (uint level = 1; level <= MostLevels; level++)
        {
            // The group 18 skill, with number n, gives [n, 18, 1, 1] up to [n + 4, 18, 5, 1];
            // GetSkillID counts the same way, and the two must agree.
            yield return [(uint)skill + level - 1, group, level, type];
        }
    }
}
