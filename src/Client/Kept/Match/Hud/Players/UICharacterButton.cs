using Sideline;

namespace Zanra;

/// <summary>Marks a button as one that stands for a character.</summary>
public partial class UICharacterButton : Component;
