/*
 * Turns the play of a tree-driven player into labelled decisions for training. Watch belongs after
 * each frame: it first closes the pending decision, which fills in the action and adds it to the
 * notes, and only then may open a new one with the features of that moment. At most one is
 * pending. Now and then a shove steers the player at random, and until shortly after it nothing is
 * opened. With three a side, the owner of the ball also gets a second decision, about passes and
 * screens.
 */
using System.Numerics;
using Sideline;
using Zanra;
using Zanra.RLActionHandler;
using Zanra.RLFeature;
using ID = Zanra.CharacterBehaviour.ID;

namespace Coach;

/// <summary>
/// Watches a player of the hard tree with the policy's eyes. Whenever the policy would decide, it notes what he sees,
/// and a tenth of a second later which of the policy's actions comes nearest to what he did.
/// </summary>
internal sealed class Scout
{
    private const float Hindsight = 0.1f;

    /// <summary>
    /// How often in a second he is pushed off his way, so that the policy also learns how he gets back.
    /// </summary>
    private const float ShovesASecond = 0.25f;

    private readonly Character _player;
    private readonly List<Decision> _notes;
    private readonly RLInnerActionCharacter _eyes;
    private readonly RLPersonStateManager _situation;
    private readonly TeamAttackExtractor? _team;
    private (Decision Own, IRLActionHandler Handler, Decision? Team, float Time)? _open;
    private (Vector3 Way, float End) _shove;

    public Scout(Character player, List<Decision> notes)
    {
        int size = Character.GetAllByTeam(0).Count;
        (_player, _notes, _situation) = (player, notes, new RLPersonStateManager(player));
        _eyes = new RLInnerActionCharacter(player, size, new RLConfigItem());
        _team = size == 3 ? new TeamAttackExtractor(player.team, size) : null;
    }

    /// <summary>Looks at the frame that has just been played.</summary>
    public void Watch()
    {
        _situation.Update();
        bool isDue = _situation.ShouldSend();
        if (_open is { } open && (isDue || GameTime.local - open.Time >= Hindsight))
        {
            Close(open.Own, open.Handler, open.Team);
        }

        // IsShoved stands first because it also steers the player, and so must run in every frame
        // and not only when a decision is due.
        if (!IsShoved() && isDue)
        {
            Open(_situation.StateName);
        }
    }

    private bool IsShoved()
    {
        // The chance grows with the length of the frame: at 60 frames a second it is 0.25 / 60,
        // about 0.4 %.
        if (Chance.Show.NextUnit() < ShovesASecond * Time.Delta
            && _player.state.behaviour is ID.CharacterMove or ID.Dribble)
        {
            _shove = (VectorEx.FromYaw(Chance.Show.Range(0f, 360f)), GameTime.local + Chance.Show.Range(0.15f, 0.45f));
            // What he does from here on is not his own choice, so the pending decision is dropped
            // without a note.
            _open = null;
        }

        bool isShoved = GameTime.local < _shove.End;
        if (isShoved)
        {
            _player.aiBehaviourControl.MoveDir(_player.input.move = _shove.Way);
        }

        // The tree needs a moment to notice.
        return GameTime.local < _shove.End + 0.2f;
    }

    private void Open(string state)
    {
        int place = NetworkSet.PlaceOf($"{state}_{_eyes.PlayerCount}");
        if (place < 0 || GameManager.Current.state.behaviour is GameBehaviour.ID.GoalIn or GameBehaviour.ID.AttackReady)
        {
            return;
        }

        Decision own = Decision.Of(place, _eyes.Extractors[state].GetFeature(null));
        if (_team is not null)
        {
            // The tree knows no energy, and the network is to learn that it doesn't matter.
            own.Features[^1] = Chance.Show.NextUnit();
        }

        // If the network's actions lack the advised name, FindIndex gives -1 as well, which reads
        // as no opinion.
        own.Lesson = Tutor.Advise(_player, state) is { } advice
            ? _eyes.HandlersMap[state].ActionMeta.FindIndex(action => action.name == advice)
            : -1;
        Decision? team = _team is not null && Ball.Current.owner == _player
            ? Decision.Of(NetworkSet.PlaceOf(RLStrategyActionCharacter.ModelKey), _team.GetFeature(null))
            : null;
        _open = (own, _eyes.HandlersMap[state], team, GameTime.local);
    }

    private void Close(Decision own, IRLActionHandler handler, Decision? team)
    {
        _open = null;
        if (team is not null)
        {
            team.Action = TeamPlay();
            _notes.Add(team);
        }

        string? deed = Deed();
        // The tutor's lesson goes before what the player did. Without one, a deed is looked up by
        // its name and a run by its direction. If that gives -1, the policy has no such action and
        // this decision is not noted, though the team's has been.
        own.Action = own.Lesson >= 0 ? own.Lesson
            : deed is null ? NearestRun(handler.ActionMeta)
            : handler.ActionMeta.FindIndex(action => action.name == deed);
        if (own.Action >= 0)
        {
            _notes.Add(own);
        }
    }

    /// <summary>The name of what the player has begun; none while he runs or stands.</summary>
    private string? Deed() => _player.state.behaviour switch
    {
        ID.CharacterMove or ID.Keep or ID.Dribble or ID.Defstance => null,
        ID.Drivein
            => VectorEx.SignedAngle(Stage.Current.ToRim(_player.position), _player.input.move) < 0
                ? "Drivein_Left"
                : "Drivein_Right",
        ID.Steal or ID.MoveSteal => "Steal",
        ID.Postup => "Postup",
        ID action => CharacterBehaviourEx.GetActionType(action) switch
        {
            CharacterState.ActionType.Jumpshot => "Shoot",
            CharacterState.ActionType.Layup or CharacterState.ActionType.Dunk => "Layup",
            _ => action.ToString(),
        },
    };

    /// <summary>
    /// Only actions of the same kind compete, with their keys taken relative to the direction of
    /// the basket. Ties go to the first; without any candidate it is -1.
    /// </summary>
    private int NearestRun(List<RLActionInputMeta> actions)
    {
        string kind = _player.state.behaviour == ID.Defstance
            ? "Defstance_"
            : Ball.Current.owner == _player ? "Dribble_" : "CharacterMove_";
        float basketYaw = VectorEx.Yaw(Stage.Current.ToRim(_player.position));
        return actions.Index().Where(entry => entry.Item.name.StartsWith(kind, StringComparison.Ordinal))
            .OrderBy(entry => Miss(entry.Item.press[0].GetPressObject(basketYaw, 0).KeySet))
            .Select(entry => entry.Index).FirstOrDefault(-1);

        // Standing is a zero vector of its own, as normalizing it would give NaN, which sorts
        // ahead of every number. With the stick at length 1, standing misses by 1 and a direction
        // at a right angle by 1.41, so a direction wins only within 60 degrees.
        float Miss(RLKeySet keys)
            => Vector3.Distance(_player.input.move,
                keys is { X: 0, Z: 0 } ? default : Vector3.Normalize(new Vector3(keys.X, 0, keys.Z)));
    }

    /// <summary>
    /// Gives the place among the team network's actions: 1 or 2 for a pass to the first or second
    /// mate, 3 or 4 for a screen by one of them, 0 for none of these. A pass goes before a screen.
    /// </summary>
    private int TeamPlay()
    {
        (Character a, Character b) = RLStrategyActionCharacter.MatesOf(_player);
        Character? receiver = _player.state.behaviour == ID.Pass
            ? _player.skill.GetZanraBehaviour<Pass>()?.FindReceiver(_player)
            : null;
        return receiver == a ? 1 : receiver == b ? 2 : BeginsScreen(a) ? 3 : BeginsScreen(b) ? 4 : 0;

        // Only a fresh screen counts, so that one which stood long before the decision is not
        // taken for its result.
        static bool BeginsScreen(Character mate)
            => mate.state.behaviour == ID.OffenceScreen && GameTime.local - mate.state.time <= Hindsight;
    }
}
