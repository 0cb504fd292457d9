using Zanra;
using static Who;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>What everybody can do, in a style that he has bought.</summary>
public sealed class StyleRows : ActionTable<StyleRows>
{
    protected override Row[] Rows =>
    [
        In(10008, new Row(ID.Shoot, "on one leg").At(0, 6))
            .Do(play => play.User.skill.GetZanraBehaviour<Shoot>()!.cheat = Shoot.Cheat.Success)
            .Press(Keys.Shoot).Plays("style_shot_stork")
            .When(play => Banner(play) == Localization.Localize("style_shot_stork"), "his basket to be named"),
        In(10007, new Row(ID.Shoot, "with the fist").At(0, 4)).Press(Keys.Shoot).Plays("style_shot_punch"),
        In(10009, new Row(ID.Shoot, "sideways").At(0, 10)).Press(Keys.Shoot).Plays("style_shot_flip"),
        In(10112, new Row(ID.Dunk, "of one's own lob").At(0, 8.6f).Is(User, 5)).ByChance()
            .Stick(Way.ToRim).Wait(0.1).Press(Keys.Shoot).Plays("style_dunk_lob"),
        In(10101, new Row(ID.Dunk, "with the back to the ring").At(0, 9.8f).Is(User, 14).Has(ID.DirectDunk))
            .Stick(Way.ToRim).Wait(0.1).Press(Keys.Shoot).Plays("style_dunk_blind"),
        In(10600, new Row(ID.Drivein, "out of a bow")).Stick(Way.Right).Wait(0.1).Press(Keys.Drive, 0.05)
            .Plays("style_drive_bow_right").Then(ID.Dribble).BallTo(User)
            .Check(play => Assert.Equal(Localization.Localize("style_drive_bow"), Banner(play))),
        In(10601, new Row(ID.Drivein, "with a spin")).Stick(Way.Left).Wait(0.1).Press(Keys.Drive, 0.05)
            .Plays("style_drive_street_left").Then(ID.Dribble).BallTo(User),
    ];

    private static string Banner(Rehearsal play) => play.Match.Manager.ui!.plays.skillName!.skillName!.Text;

    /// <summary>A style takes turns with the player's own move, which comes first.</summary>
    private static Row In(uint style, Row row)
        => row.Entry(User, entry => entry.vimorStyles = [style]).First(play =>
            play.User.skill.GetZanraBehaviour(row.Action)!.animationInventory.NextItem(
                SkillVimorStyleTable.Find_id((int)style)!.category));
}
