public sealed partial class QuickStart
{
    /// <summary>Whom a developer can choose, by the numbers of the characters.</summary>
    public enum Character
    {
        基恩 = 2,
        杰森 = 4,
        亚历克斯 = 5,
        威利 = 8,
        玛丽 = 11,
        杰西 = 12,
        尼尔 = 13,
        维克多 = 14,
        查理斯 = 17,
        斯蒂文杨 = 18,
        艾拉 = 21,
        雷蒙 = 23,
        阿尔曼多 = 25,
        布莱尼 = 27,
        王依 = 28,
        安吉拉 = 29,
        约瑟夫 = 30,
        维兹 = 33,
        巴尔迪莫 = 34,
        李玲 = 35,
        蒂娜 = 36,
        伊莉娜 = 37,
        艾力克 = 38,
        希尔瓦 = 16,
    }
}
