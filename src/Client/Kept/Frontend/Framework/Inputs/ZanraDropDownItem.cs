using Sideline;

/// <summary>Names the two further labels of a row of a <see cref="ZanraDropDown"/>, for scripts.</summary>
public sealed class ZanraDropDownItem : Component
{
    public Label? m_args;
    public Label? s_args;

    public Label? args { get => m_args; set => m_args = value; }
}
