using Sideline;

/// <summary>Somebody in a list: his head in its frame, his name, his level and his division.</summary>
public sealed class PersonView : Component
{
    public DrawingView Head = null!;
    public DrawingView Frame = null!;
    public Label Name = null!;
    public Label Level = null!;
    public DrawingView Emblem = null!;
    public Label Division = null!;

    public void Show(FriendData person)
        => Show(person.name, person.iconid, person.frame, person.level, person.rank_stage);

    /// <param name="name">As he wrote it.</param>
    /// <param name="head">The number of his head.</param>
    /// <param name="frame">The number of its frame; 0 for none.</param>
    /// <param name="level">The level of his account.</param>
    /// <param name="stage">His stage of the ladder: 0 while he has none, nothing where it doesn't matter.</param>
    public void Show(string name, int head, int frame, int level, int? stage)
    {
        AssetBundleLoader.LoadSprite(Friends.HeadPath(head), Head);
        CommonFunc.LoadHeadFrame(Frame, frame);
        Name.Text = Markup.Plain(name);
        Level.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), level);
        Emblem.Object.Active = stage is not null;
        Division.Text = stage is { } known ? ShowDivision(known, Emblem) : "";
    }

    /// <summary>Shows the emblem of a stage of the ladder, and answers what its division is called.</summary>
    public static string ShowDivision(int stage, DrawingView emblem)
    {
        DivisionData? division = DivisionDataManager.instance.GetDivisionDataByStage(stage);
        AssetBundleLoader.LoadSprite(
            $"assets/zanralobby/res/unpackedimages/rank/rank_b_{division?.icon + 1 ?? 0}.png", emblem);
        return division?.name ?? Localization.Localize("USERINFO10");
    }
}
