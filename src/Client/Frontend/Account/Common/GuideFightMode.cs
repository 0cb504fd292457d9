/// <summary>The match through which the tutorial leads a new player.</summary>
public enum GuideFightMode
{
    None = 0,
    GuideSingle3V3 = 1,
    GuideMulty3V3 = 2,
    GuideSingle2V2 = 3,
    GuideSingle1V1 = 4,
    GuideNotMoni1V1 = 5,
    GuideNotMoni2V2 = 6,
    GuideNotMoni3V3 = 7,
}
