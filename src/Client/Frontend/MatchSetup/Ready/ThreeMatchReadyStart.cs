/// <summary>
/// For a scene that is a ready room of its own: when that ends, the room leaves the stack of screens.
/// </summary>
public sealed class ThreeMatchReadyStart : View
{
    protected override void OnDestroyed() => UIContextMgr.RemoveCurrentContxt();
}
