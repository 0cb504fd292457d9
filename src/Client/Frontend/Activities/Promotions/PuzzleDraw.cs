using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>The day's piece of a puzzle: what lies under each, and the look that the whole picture lends.</summary>
public sealed class PuzzleDraw : KoWINUIBehaviour
{
    /// <summary>Who wears the look, behind the pieces.</summary>
    public CharacterFigure Picture = null!;
    public Place Pieces = null!;
    public PuzzlePiece Piece = null!;
    public NewRewardItem Prize = null!;
    public Touchable DrawButton = null!;

    /// <summary>Stands in place of the button when today's piece is turned over.</summary>
    public SceneObject Tomorrow = null!;

    public override void Refresh() => Ask(Http.GetLuckDrawInfo(), Show);

    public void Draw() => Ask(
        Http.PumpLuckDraw(),
        detail =>
        {
            Show(detail);
            Utile.ShowGifts(detail);
        },
        DrawButton);

    private void Show(JToken detail)
    {
        Picture.Show(CharacterDataManager.instance.GetSkinDataByID(detail.Int("look"))?.model ?? 0);
        Utile.AddChild(
            Pieces.Transform, Piece, [.. detail.Items("piece_list")], (JToken entry, PuzzlePiece piece) => piece.Show(entry));
        RewardData.ParseRewardJsonList(detail.Field("prize"), out List<RewardData> prizes);
        Prize.SetData(prizes[0]);
        Tomorrow.Active = detail.Int("drawn") != 0;
        DrawButton.Object.Active = !Tomorrow.Active;
    }
}
