using System.Numerics;

/// <summary>Explains what a script has put on the screen, at the finger, and hands clicks to the script.</summary>
public sealed class LongPressOrClickForLua2 : LongPressOrClickForLua
{
    /// <inheritdoc/>
    protected override void ShowTip(Vector2 point) => UiToolTip.Instance.ShowToolTip2(m_name, m_des, Object, point);
}
