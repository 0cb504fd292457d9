using System.Numerics;
using Quorra;
using Sideline;

/// <content>What he wears beside his look.</content>
public partial class CharacterView
{
    private static PoolManager? Pools => AppFacade.Instance.GetManager<PoolManager>(ManagerName.Pool);

    /// <summary>Puts an ornament on him, or takes it off.</summary>
    public void WearAccessory(int characterID, int accessoryID)
    {
        if (PublicGameData.GetPlayerAccessoryDataByID(characterID, accessoryID) is not { } ornament)
        {
            return;
        }

        string pool = PoolOf(ornament);
        if (Pools?.GetPool(pool) is not null)
        {
            Pools.Release(pool);
            Pools.SetPoolNull(pool);
        }
        else
        {
            LoadCharacterAccessory(ornament);
        }
    }

    /// <summary>Puts an ornament on the character who is shown.</summary>
    public void LoadCharacterAccessory(PlayerAccessoryData ornament)
    {
        if (characterObj is not { } wearer)
        {
            Log.Error("An ornament needs a character who wears it.");
        }
        else if (wearer.Get<Animator>()?.Find(ornament.bone_name) is { } bone
            && AssetBundleLoader.LoadPrefab(ornament.obj_path) is { } template)
        {
            CreateCDPool(PoolOf(ornament), template);
            if (Pools?.Get(PoolOf(ornament)) is { } worn)
            {
                worn.MoveUnder(bone);
                worn.Transform.LocalPosition = new Vector3(ornament.offset_x, ornament.offset_y, ornament.offset_z);
                worn.Transform.LocalAngles = new Vector3(ornament.rotation_x, ornament.rotation_y, ornament.rotation_z);
                worn.Transform.LocalScale = new Vector3(ornament.scale);
            }
        }
    }

    /// <summary>Makes a pool that holds one object.</summary>
    public void CreateCDPool(string name, Template template)
        => Pools?.CreateGameObjectPool(name, template, 1, 1, Pools.PoolRootObject.Object);

    private static string PoolOf(PlayerAccessoryData ornament) => $"{ornament.obj_path}{ornament.Character_id}";
}
