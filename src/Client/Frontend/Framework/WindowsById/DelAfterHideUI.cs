/// <summary>Called when a window has been hidden.</summary>
public delegate void DelAfterHideUI();
