using Sideline;

/// <summary>A toggle that tells its screen what it stands for when it is switched on.</summary>
public sealed class SelectToggle : Component
{
    /// <summary>Kept for the screen, which alone calls it.</summary>
    public Action? returnOKTypeHandle;

    /// <summary>Kept for the screen, which alone calls it.</summary>
    public Action? returnConcernTypeHandle;

    /// <summary>Gets <see cref="type"/> when the toggle is switched on.</summary>
    public Action<int>? aParamreturnOKTypeHandle;

    /// <summary>Kept for the screen, which alone calls it.</summary>
    public Action<int>? aParamreturnConcernTypeHandle;

    /// <summary>What the toggle stands for.</summary>
    public int type;

    public Toggle toggle = null!;
    public Label? textName;
    public Label? textTitle;

    public void OnValueChanged(bool check)
    {
        if (check)
        {
            aParamreturnOKTypeHandle?.Invoke(type);
        }
    }

    /// <inheritdoc/>
    protected override void OnStart() => toggle.Changed.Add(OnValueChanged);
}
