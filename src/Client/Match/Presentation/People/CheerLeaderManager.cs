using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Gives every player with a club's trophy a cheerleader, places her and tells her what happens.</summary>
public partial class CheerLeaderManager : Component
{
    /// <summary>By their players' ids, in the order in which they came.</summary>
    public readonly Dictionary<uint, CheerLeader> cheerLeaders = [];

    /// <summary>All that was made from the NPC list's templates.</summary>
    public readonly List<SceneObject> models = [];

    // The spots of the user's team and of the other one, each with its yaw in degrees.
    public List<Vector3> home_positions = [];
    public List<float> home_rotations = [];
    public List<Vector3> away_positions = [];
    public List<float> away_rotations = [];

    /// <summary>For scripts: there is nothing to prepare.</summary>
    public void Initialize()
    {
    }

    public CheerLeader? GetCheerLeader(uint charID) => cheerLeaders.GetValueOrDefault(charID);

    public void SetCheerLeader(Character character)
    {
        if (GameModeHelper.isMatchServer || GameModeHelper.isNotMainMode || cheerLeaders.ContainsKey(character.charID)
            || NPCListTable.Find_NpcID((int)character.cheerLeaderID) is not { } row)
        {
            return;
        }

        string path = row.Model + ".prefab";
        if (AssetBundleLoader.LoadPrefab(path)?.Copy(Object) is not { } model)
        {
            return;
        }

        model.Transform.Reset();
        models.Add(model);
        if (model.Get<CheerLeader>() is { } leader)
        {
            leader.Initialize(character);
            (leader.modelobj, leader.modelName, leader.path) = (model, model.Name, path);
            cheerLeaders.Add(character.charID, leader);
        }
    }

    /// <summary>Brings everybody to a spot of her side, also back from a film.</summary>
    public void SetPositions()
    {
        int home_position_idx = 0;
        int away_position_idx = 0;
        foreach (CheerLeader leader in cheerLeaders.Values)
        {
            if (leader.OrNull()?.ownerCharacter.OrNull() is not { } owner)
            {
                continue;
            }

            leader.modelobj.OrNull()?.MoveUnder(Object);
            leader.modelobj.OrNull()?.Transform.Reset();
            if (owner.team == Character.user?.team)
            {
                Place(leader, home_positions, home_rotations, home_position_idx++);
            }
            else
            {
                Place(leader, away_positions, away_rotations, away_position_idx++);
            }
        }
    }

    public void SetNameTag(bool active)
    {
        foreach (CheerLeader leader in cheerLeaders.Values)
        {
            leader.OrNull()?.SetNametag(active);
        }
    }

    /// <summary>Takes the cheerleaders back from the ending when the highlights begin.</summary>
    public void SetHighlightScene()
    {
        if (ReplayManager.mode != ReplayManager.Mode.Highlight)
        {
            return;
        }

        foreach (CheerLeader leader in cheerLeaders.Values)
        {
            leader.OrNull()?.animator?.Enabled = true;
        }

        SetPositions();
    }

    public void OnGameStateChanged(GameState state)
    {
        if (state.behaviour is GameBehaviour.ID.GoalIn or GameBehaviour.ID.Jumpball)
        {
            foreach (CheerLeader leader in cheerLeaders.Values)
            {
                leader.OrNull()?.OnGameStateChanged(state);
            }
        }
    }

    public void OnBallStateChanged(BallState state)
    {
        foreach (CheerLeader leader in cheerLeaders.Values)
        {
            leader.OrNull()?.OnBallStateChanged(state);
        }
    }

    /// <summary>Moves alone leave cheerleaders cold.</summary>
    public void OnCharacterStateChanged(CharacterState state, Character character)
    {
    }

    private static void Place(CheerLeader leader, List<Vector3> spots, List<float> yaws, int number)
    {
        if (spots.Count > 0)
        {
            int spot = number % spots.Count;
            leader.SetTransform(
                spots[spot], QuaternionEx.Euler(0, yaws.ElementAtOrDefault(spot), 0, leader.Transform.Rotation));
        }
    }
}
