/// <summary>By which positions the shop's characters and looks are picked.</summary>
public enum HeroSortType
{
    All = 0,
    Center = 1,
    Forward = 2,
    Guard = 3,
}
