/*
 * Shows widgets at work without input: the texts change length every 1.5 seconds from the moment
 * the page is enabled, and a deadline of five seconds starts once with it.
 */
using Sideline;

/// <summary>Feeds the page of texts that fit and of small behaviours.</summary>
public sealed class HelpersTour : Component
{
    private const long DeadlineSeconds = 5;

    public FlexibleText Level = null!;
    public TextBG Tag = null!;
    public Label Bubble = null!;
    public ZanraText Chat = null!;
    public Label Deadline = null!;

    private UIDateEvent? _deadline;
    private int _step;

    /// <summary>Gives all texts another length.</summary>
    public void Next()
    {
        int step = _step++ % 3;
        // Gives 1, 12 and 144 in turn, so the number has one, two and then three digits.
        Level.SetData((int)Math.Pow(12, step));
        Tag.text = Bubble.Text = Chat.Text = Localization.Localize($"TOUR_WORDS_{step + 1}");
        (Chat.RealWidth, Chat.RealHeight) = (Chat.PreferredSize.X, Chat.PreferredSize.Y);
    }

    public void SetDeadline()
    {
        Deadline.Text = Localization.Localize("TOUR_WAITING");
        _deadline = new UIDateEvent(DeadlineSeconds, () =>
        {
            // Dropping the timer ends its updates from OnFrame, so the text is set once.
            _deadline = null;
            Deadline.Text = Localization.Localize("TOUR_DUE");
        });
    }

    protected override void OnEnabled() => Repeat(Next, 0, 1.5);

    protected override void OnStart() => SetDeadline();

    protected override void OnFrame() => _deadline?.TimerUpdate();
}
