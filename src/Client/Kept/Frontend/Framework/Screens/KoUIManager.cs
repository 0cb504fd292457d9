/// <summary>A name that scripts know. Screens are managed by <see cref="UIContextMgr"/>.</summary>
public class KoUIManager;
