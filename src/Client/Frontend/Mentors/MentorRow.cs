using Sideline;

/// <summary>A mentor: what he does and when, and how to have him or to play with him.</summary>
public sealed class MentorRow : Component
{
    private const string Piece = "[:whistle]";

    public DrawingView Portrait = null!;
    public Label Name = null!;
    public Label Words = null!;

    /// <summary>He stands on the chosen page.</summary>
    public SceneObject Chosen = null!;

    /// <summary>Says from which level on he can be hired.</summary>
    public Label Level = null!;
    public Button TakeButton = null!;
    public Button HireButton = null!;
    public Label Price = null!;

    private MentorData? _mentor;
    private Ko_GameCoach? _screen;

    /// <summary>Who has enough pieces pays with them: they are good for nothing else.</summary>
    internal static bool PaysInPieces(MentorData mentor) => MentorDataManager.Pieces >= mentor.Pieces;

    internal void Show(MentorData mentor, Ko_GameCoach screen)
    {
        (_mentor, _screen) = (mentor, screen);
        bool isOwn = MentorDataManager.Has(mentor.Id);
        bool isChosen = MentorDataManager.Pair.Contains(mentor.Id);
        bool isInReach = mentor.Level <= UsersDataManager.instance.playUserData.level;
        if (MentorTable.Find_rune_id(mentor.Id) is { } row)
        {
            AssetBundleLoader.LoadSprite(row.img_path, Portrait);
            (Name.Text, Words.Text) = (Localization.Localize(row.name_string), Localization.Localize(row.desc_string));
        }

        CommonFunc.SetGrey(Portrait.Object, !isOwn);
        Chosen.Active = isChosen;
        TakeButton.Object.Active = isOwn && !isChosen;
        HireButton.Object.Active = !isOwn && isInReach;
        Price.Text = PaysInPieces(mentor) ? $"{Piece} {mentor.Pieces}" : $"[:coin] {mentor.Coins:N0}";
        Level.Text = isOwn || isInReach ? "" : "[:lock] " + string.Format(Localization.Localize("LOBBY_LEVEL"), mentor.Level);
    }

    public void Take() => _screen?.Take(_mentor!, TakeButton);

    public void Hire() => _screen?.Hire(_mentor!, HireButton);
}
