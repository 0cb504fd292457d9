using System.Numerics;
using Sideline;
using ActionType = Zanra.CharacterState.ActionType;

namespace Zanra;

/// <summary>Stands beside the court for one player, and shows what she thinks of the play.</summary>
public partial class CheerLeader : Component
{
    private const float Fade = 0.15f;

    /// <summary>The player whom she cheers for.</summary>
    public Character? ownerCharacter;

    /// <summary>That of her own object, unless another is set.</summary>
    public Animator? animator;

    public SceneObject? modelobj;
    public string modelName = "";

    /// <summary>The template that she was made from.</summary>
    public string path = "";

    private Figure? _figure;

    public SceneObject? nametagobj { get; private set; }

    public UICheerLeaderNametag? nametagUI { get; private set; }

    public void Initialize(Character owner)
    {
        ownerCharacter = owner;
        Object.GetInChildren<TeamJersey>(inactiveToo: true)?.Team = owner.team;
        SetNametag(true);
    }

    public void SetNametag(bool active)
    {
        if (nametagobj == null && ownerCharacter != null
            && GameManager.Instance?.ui.cheerLeaderNametagObj.OrNull() is { } original)
        {
            nametagobj = original.Copy();
            nametagobj.Transform.Reset();
            nametagUI = nametagobj.GetInChildren<UICheerLeaderNametag>(inactiveToo: true);
            nametagUI?.Initialize(ownerCharacter);
        }

        // She may have come before the user's own player, by whom the tag knows friend from foe.
        nametagUI.OrNull()?.SetNameColor();
        nametagobj.OrNull()?.Active = active;
    }

    public void SetTransform(Vector3 position, Quaternion rotation)
        => (Transform.Position, Transform.Rotation) = (position, rotation);

    public void Play(string stateName) => animator?.CrossFadeInFixedTime(stateName, Fade);

    public void OnBallStateChanged(BallState state)
    {
        switch (CharacterBehaviourEx.GetActionType(state.charBehaviour))
        {
            case ActionType.Block when state.behaviour == BallBehaviour.ID.PHYSICS:
                React(state.charID, "block_good", "block_bad");
                break;
            case ActionType.Rebound when state.behaviour == BallBehaviour.ID.OWNED:
                React(state.charID, "rebound_good", "rebound_bad");
                break;
            case ActionType.Steal when state.behaviour is BallBehaviour.ID.PHYSICS or BallBehaviour.ID.OWNED:
                React(state.charID, "steal_good", "steal_bad");
                break;
        }
    }

    public void OnGameStateChanged(GameState state)
    {
        if (ownerCharacter == null)
        {
            return;
        }

        switch (state.behaviour)
        {
            case GameBehaviour.ID.GoalIn when Ball.Current.state is { behaviour: BallBehaviour.ID.SHOOT } shot:
                React(shot.charID, "goal_good", "goal_bad");
                break;
            case GameBehaviour.ID.Jumpball:
                Play("jumpball");
                break;
            case GameBehaviour.ID.MatchResult:
                Play(GameManager.Current.analyzer.LeadTeam() == ownerCharacter.team ? "win" : "lose");
                break;
        }
    }

    /// <summary>Moves alone leave her cold.</summary>
    public void OnCharacterStateChanged(CharacterState state, Character character)
    {
    }

    protected override void OnCreated()
    {
        animator ??= Get<Animator>();
        _figure = Object.GetInChildren<Figure>();
    }

    protected override void OnFrame()
    {
        nametagUI.OrNull()?.SetPosition(Transform.Position);

        // A film that has fetched her from the court wants to see all of her.
        _figure?.IsBystander = Object.Parent == GameManager.Instance?.Object;
    }

    private void React(uint charID, string toFriend, string toFoe)
    {
        if (ownerCharacter != null && Character.GetByID(charID) is { } player)
        {
            Play(player.team == ownerCharacter.team ? toFriend : toFoe);
        }
    }
}
