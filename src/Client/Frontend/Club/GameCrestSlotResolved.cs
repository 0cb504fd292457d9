/// <summary>Says what has come of a crest.</summary>
public sealed class GameCrestSlotResolved : KoWINUIBehaviour
{
    public GameCrestSlotResolvedContext? wcontext => context as GameCrestSlotResolvedContext;
}
