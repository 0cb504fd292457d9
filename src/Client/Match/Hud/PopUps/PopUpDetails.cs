namespace Zanra;

/// <summary>What a pop-up says and what its OK button does. An empty text leaves the one that it has.</summary>
public sealed record PopUpDetails(
    string textTitle, string textContent, string okButtonTitle = "", Action? clickAction = null)
{
    public string textContent { get; } = CommonFunc.ReadStringHandle(textContent);
}
