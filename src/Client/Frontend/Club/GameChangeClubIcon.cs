using Sideline;

/// <summary>Lets a club choose its emblem.</summary>
[NeedsTweens("ChangeClubIconIn", "ChangeClubIconColIn", "ChangeClubIconOut", "ChangeClubIconColOut")]
public sealed class GameChangeClubIcon : ClubWindow
{
    public GameChangeClubIconContext? wContext => context as GameChangeClubIconContext;

    protected override string Tweens => "ChangeClubIcon";

    protected override object? Handed => wContext?.SelectIconName;
}
