using System.Numerics;
using Sideline;
using Zanra;

/// <summary>
/// Offers the recorded flights that begin nearest to a place, by their outcome and a part of their name.
/// </summary>
public sealed class FlightChooser : Component
{
    private const string Folder = "/ballanimations/";
    private const int Offers = 24;

    private readonly List<Button> _rows = [];
    private BallAnimation[] _flights = [];
    private BallAnimation[] _offered = [];

    /// <summary>Flies what is chosen.</summary>
    public FlownBall Ball = null!;

    /// <summary>Takes a part of the name.</summary>
    public InputField Name = null!;

    /// <summary>Any, goals or misses.</summary>
    public DropDown Outcome = null!;

    /// <summary>Metres to the right of the basket.</summary>
    public Slider Across = null!;

    /// <summary>Metres along the court; the basket hangs at its far end.</summary>
    public Slider Ahead = null!;

    /// <summary>The row that is copied for each offer.</summary>
    public Button Row = null!;

    /// <summary>What can be chosen now, the nearest first.</summary>
    public IReadOnlyList<BallAnimation> Offered => _offered;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        _flights =
        [
            .. Gallery.Library.Manifest.Assets
                .Where(path => path.Contains(Folder, StringComparison.OrdinalIgnoreCase))
                .Select(path => Gallery.Library.Load<BallAnimation>(path)!),
        ];
        for (int i = 0; i < Offers; i++)
        {
            int offer = i;
            Button row = i == 0 ? Row : Row.Object.Copy().Get<Button>()!;
            row.Clicked.Add(() => Ball.Fly(_offered[offer]));
            _rows.Add(row);
        }

        Name.Changed.Add(_ => Offer());
        Outcome.Changed.Add(_ => Offer());
        Across.Changed.Add(_ => Offer());
        Ahead.Changed.Add(_ => Offer());
        Offer();
    }

    private void Offer()
    {
        Vector3 place = new(Across.Value, 0, Ahead.Value);
        _offered =
        [
            .. _flights
                .Where(flight => flight.name.Contains(Name.Text, StringComparison.OrdinalIgnoreCase))
                .Where(flight => Outcome.Value == 0 || flight.goalIn == (Outcome.Value == 1))
                .OrderBy(flight => VectorEx.DistanceYZero(flight.startPosition, place))
                .Take(Offers),
        ];
        for (int i = 0; i < _rows.Count; i++)
        {
            _rows[i].Object.Active = i < _offered.Length;
            _rows[i].Text = i < _offered.Length ? _offered[i].name : "";
        }

        if (_offered.Length > 0)
        {
            Ball.Fly(_offered[0]);
        }
    }
}
