using Sideline;

/// <summary>A figure of a character's record: all in all, and a match.</summary>
public sealed class RecordLine : Component
{
    public Label Total = null!;
    public Label Average = null!;

    public void Show(int total, int games)
        => (Total.Text, Average.Text) = ($"{total:N0}", games < 1 ? "0" : $"{(float)total / games:f1}");
}
