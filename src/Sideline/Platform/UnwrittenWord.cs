namespace Sideline.Platform;

/// <summary>
/// The keys of which an input method, as for Chinese, still makes a word. The window tells also of those that only change or
/// end it, and a field would take them for its own: Backspace what is written there, and Enter half a message.
/// </summary>
public sealed class UnwrittenWord
{
    private int _letters;

    /// <summary>Something was written, or nobody writes: no key waits any longer.</summary>
    public void End() => _letters = 0;

    /// <summary>Notes a pressed key that is no shortcut, and answers whether it is for the word alone.</summary>
    public bool Takes(Key pressed)
    {
        if (pressed < Key.Escape)
        {
            // Others look through the words that are offered.
            _letters += _letters == 0 || pressed is >= Key.A and <= Key.Z ? 1 : 0;
            return false;
        }

        bool isTaken = _letters > 0 && pressed <= Key.End;
        _letters -= pressed switch
        {
            Key.Escape or Key.Enter => _letters,
            Key.Backspace when isTaken => 1,
            _ => 0,
        };
        return isTaken;
    }
}
