using Sideline;

/// <summary>Has what friends say in the chat fly over the main screen, unless the player has switched that off.</summary>
public sealed class KoFriendBarrageEmitterMgr : View
{
    private const string Pool = "barrage";
    private const string StopTranslating = "Barrage_StopTranslating";
    private const string RestartTranslating = "Barrage_RestartTranslating";
    private const int MostFlying = 3;
    private const int MostWaiting = 10;

    public static KoFriendBarrageEmitterMgr? instance { get => field.OrNull(); private set; }

    /// <summary>The lanes.</summary>
    public KoFriendBarrageEmitter[] m_Emitter = [];

    public Template m_barrage = null!;

    /// <summary>What has yet to fly.</summary>
    public readonly Queue<string> messageQue = new();

    /// <summary>The messages that it hears.</summary>
    public static List<string> MessageList => [StopTranslating, RestartTranslating];

    /// <summary>Puts words that have crossed the screen back into the pool.</summary>
    public static void TakeBack(KoFriendBarrage item) => PoolManager?.Release(Pool, item.Object);

    /// <summary>Makes the pool. Whoever flies is idle below this view between two flights.</summary>
    public void Init()
        => PoolManager?.CreateGameObjectPool(Pool, m_barrage, MostFlying, 2 * MostFlying, Object);

    /// <summary>Something to fly with, or nothing while all are on their way.</summary>
    public KoFriendBarrage? GetEnableBarrage() => PoolManager?.Get(Pool)?.Get<KoFriendBarrage>();

    public void NotifyDeactiveBarrage() => Switch(KoFriendBarrageEmitter_Type.OFF);

    public void NotifyActiveBarrage() => Switch(KoFriendBarrageEmitter_Type.ON);

    /// <summary>Takes a friend's words, if they can be seen now. Too many at once are dropped.</summary>
    public void Take(string words)
    {
        if (IsRunning && GlobalConfigureManager.OPEN_FRIEND_BARRAGE && messageQue.Count < MostWaiting)
        {
            messageQue.Enqueue(words);
        }
    }

    public override void OnMessage(FacadeMessage message)
        => Switch(message.Name == StopTranslating ? KoFriendBarrageEmitter_Type.OFF : KoFriendBarrageEmitter_Type.ON);

    protected override void OnCreated()
    {
        instance = this;
        RegisterMessage(this, MessageList);
    }

    protected override void OnDestroyed()
    {
        RemoveMessage(this, MessageList);
        PoolManager?.SetPoolNull(Pool);
    }

    protected override void OnFrame()
    {
        if (messageQue.Count == 0 || m_Emitter.Sum(lane => lane.Object.Children.Length) >= MostFlying)
        {
            return;
        }

        // A change of scenes empties all pools.
        if (PoolManager?.GetPool(Pool) is null)
        {
            Init();
        }

        KoFriendBarrageEmitter? lane = Array.Find(
            m_Emitter, lane => lane.Emitter_state == KoFriendBarrageEmitter_Type.ON && lane.Enable_Emitter);
        if (lane is not null && GetEnableBarrage() is { } item)
        {
            lane.Go(item, messageQue.Dequeue());
        }
    }

    private void Switch(KoFriendBarrageEmitter_Type state) => Array.ForEach(m_Emitter, lane => lane.Emitter_state = state);
}
