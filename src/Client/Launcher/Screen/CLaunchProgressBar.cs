using Sideline;

/// <summary>How far the launch is, as a bar and in per cent.</summary>
public sealed class CLaunchProgressBar : Component
{
    public Bar m_Mask = null!;
    public Label m_ProgressText = null!;

    public void Init(string font)
    {
        m_ProgressText.Font = font;
        m_Mask.Value = 0;
    }

    public void SetProgress(float value)
    {
        m_Mask.Value = value;
        m_ProgressText.Text = $"{(int)(value * 100)}%";
    }
}
