using System.Collections;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// Begins and ends the buffs that one character sets off, by the rows of the buff table. Where a match server decides,
/// a client only carries out its notices. A buff that has begun is a <see cref="CharacterBuff"/> of whoever got it.
/// </summary>
public sealed partial class Buff : Component
{
    /// <summary>Told of a buff that this character did not have before, and of its end.</summary>
    public OnApplied? onApplied;

    public OnRemoved? onRemoved;

    /// <summary>By buff, the activation that waits for its delay.</summary>
    private readonly Dictionary<int, DeferredBuff> buffDictionary = [];

    private Character? character;

    public delegate void OnApplied(CharacterBuff.ID id);

    public delegate void OnRemoved(CharacterBuff.ID id);

    private Character Owner => character ?? throw new InvalidOperationException("The buffs belong to nobody yet.");

    private CooldownTime? Cooldowns => Owner.skill.cooldownTime;

    /// <summary>Reads the table and begins to listen. A second call replaces what the first has set up.</summary>
    public void Initialize(Character character)
    {
        StopListening();
        this.character = character;
        Listen();
        List<BuffTable.Row> rows = BuffTable.GetRowList();
        ReadResets(rows);
        foreach (BuffTable.Row row in rows)
        {
            ReadPresentation(row);
            buffDictionary.TryAdd(row.index, default);
        }

        character.helper.CreateBuffList([.. rows.Select(row => row.additiveEffectID)]);
        if (GameModeHelper.decides)
        {
            ReadTriggers(rows);
        }
    }

    public bool IsInitialized() => character != null;

    /// <summary>Gives somebody a buff now, unless its cooldown runs for him.</summary>
    public void Activate(Character character, int index)
    {
        bool isCoolingDown = GameModeHelper.decides
            && buffCooldownDic.TryGetValue(index, out int cooldown)
            && character.skill.cooldownTime?.IsWaitingCooldownByIndex(cooldown) == true;
        if (!isCoolingDown)
        {
            character.ApplyBuff(index);
        }
    }

    /// <summary>Gives a buff to its row's target after some seconds. Asking again begins the wait anew.</summary>
    public void Activate(int index, float delay)
    {
        // Without a delay it comes in the next frame, which asking in every frame must not put off for ever.
        if (!buffDictionary.TryGetValue(index, out DeferredBuff waiting)
            || (delay <= 0 && waiting.deferred is { IsRunning: true }))
        {
            return;
        }

        BuffTarget target = Named(BuffTable.Find_index(index)?.targetCharacter, BuffTarget.BTARGET_INVOKER)
            ?? BuffTarget.BTARGET_INVOKER;
        Character? receiver = Receiver(target);
        waiting.deferred?.Stop();
        buffDictionary[index] = new DeferredBuff(receiver, Run(ActivateLater(index, delay)));
    }

    /// <summary>Takes a buff off this character.</summary>
    public void Stop(int index) => character?.RemoveBuff(index);

    /// <summary>
    /// Starts a buff's cooldown, if the tables want that at its beginning or at its end, as told here.
    /// </summary>
    public void SetCooldownTime(int index, bool startFromScratch)
    {
        if (GameModeHelper.decides
            && CooldownTimeBinderTable.Find_index(index)?.startFromScratch == startFromScratch
            && buffCooldownDic.TryGetValue(index, out int cooldown)
            && Cooldowns is { } cooldowns && !cooldowns.IsWaitingCooldownByIndex(cooldown))
        {
            cooldowns.Activate(cooldown);
        }
    }

    /// <summary>The moving screen changes how a character moves: whoever copies him must hear that at once.</summary>
    public void SendPacket(int index)
    {
        if (index == (int)CharacterBuff.ID.VimorMovingScreen
            && character?.state.behaviour is ID.CharacterMove or ID.Dribble or ID.Boxout or ID.Postup or ID.Defstance
                or ID.AutoDefstance or ID.VimorMovingScreen or ID.CoupleRun)
        {
            character.SendPacket();
        }
    }

    public void OnBuffApplied(CharacterBuff.ID id) => SetCooldownTime((int)id, true);

    public void OnBuffRemoved(CharacterBuff.ID id) => SetCooldownTime((int)id, false);

    /// <inheritdoc/>
    protected override void OnDestroyed() => StopListening();

    /// <summary>The one character whom a target means.</summary>
    private Character? Receiver(BuffTarget target) => (target, Ball.Instance) switch
    {
        (BuffTarget.BTARGET_BALL_OWNER, { } ball) => ball.owner,
        (BuffTarget.BTARGET_BALL_CHARID, { } ball) => ball.lastOwner,
        _ => character,
    };

    private IEnumerator ActivateLater(int index, float delay)
    {
        yield return delay > 0 ? Wait.Seconds(delay) : null;
        Character? receiver = buffDictionary[index].character.OrNull();

        // Emptied first: what the buff sets off may ask for the same buff again.
        buffDictionary[index] = default;
        if (receiver is not null)
        {
            Activate(receiver, index);
        }
    }

    private void Listen()
    {
        Owner.stateChangedDelegate += OnCharacterStateChanged;
        Owner.skill.GetZanraBehaviour<AnkleBreaker>()?.onBreakAnkle += OnAnkleBreak;
        Ball.Instance?.stateChangedDelegate += OnBallStateChanged;
        GameManager.Instance?.stateChangedDelegate += OnGameStateChanged;
        onApplied += OnBuffApplied;
        onRemoved += OnBuffRemoved;
    }

    private void StopListening()
    {
        if (character is null)
        {
            return;
        }

        character.stateChangedDelegate -= OnCharacterStateChanged;
        character.GetZanraBehaviour<AnkleBreaker>(ID.AnkleBreaker)?.onBreakAnkle -= OnAnkleBreak;
        Ball.Instance?.stateChangedDelegate -= OnBallStateChanged;
        GameManager.Instance?.stateChangedDelegate -= OnGameStateChanged;
        onApplied -= OnBuffApplied;
        onRemoved -= OnBuffRemoved;
    }

    private readonly record struct DeferredBuff(Character? character, Routine? deferred);
}
