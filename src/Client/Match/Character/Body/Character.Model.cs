using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>The player's body and what he wears.</content>
public sealed partial class Character
{
    private const float SeenHeight = 2;

    /// <summary>Half a player's width as a share of his height.</summary>
    private const float SeenHalfWidth = 0.17f;

    private const string ModelPath = "assets/zanrashare/res/charactermodels/{0}/{1}.fbx";

    /// <summary>The body under the player.</summary>
    public SceneObject? model;

    public readonly List<AccessoryItem> m_accessoryItemList = [];

    /// <summary>What is seen of the accessories.</summary>
    public readonly List<Figure> Acc_MeshRenderer = [];

    /// <summary>Objects by which scripts find what a player wears.</summary>
    public readonly Dictionary<int, SceneObject> Acc_obj = [];

    /// <summary>What is drawn of the body.</summary>
    public Figure? skinnedMeshRenderer;

    public float m_fCharacterScale = 1f;

    /// <summary>Whether the player is drawn, with the signs and effects around him. He plays on all the same.</summary>
    public bool isDrawn
    {
        get => skinnedMeshRenderer is not { Enabled: false };
        set
        {
            skinnedMeshRenderer.OrNull()?.Enabled = value;
            _mark.OrNull()?.circleRender.Object.Active = value;
            _mark.OrNull()?.UpdateSector();
            uiObject?.Object.Active = value;
            effect.OrNull()?.isDrawn = value;
            foreach (Figure accessory in Acc_MeshRenderer)
            {
                accessory.OrNull()?.Enabled = value;
            }
        }
    }

    /// <summary>The place that his body takes on a canvas, as a camera sees him.</summary>
    public Box BoxOn(Canvas canvas, Camera camera)
    {
        Vector2 feet = canvas.ToCanvas(position, camera);
        float height = feet.Y - canvas.ToCanvas(position + new Vector3(0, SeenHeight, 0), camera).Y;
        float half = height * SeenHalfWidth;
        return new Box(feet.X - half, feet.Y - height, 2 * half, height);
    }

    /// <summary>Gives a player another body, and with it everything that hangs on a body.</summary>
    public static void ApplyModelToCharacter(Character character, int modelId, uint[]? accessories = null)
    {
        if (character.model != null && character.modelIndex == modelId)
        {
            return;
        }

        character.modelIndex = modelId;
        character.model.OrNull()?.DestroyNow();
        CharacterTable.Row? row = CharacterTable.Find_id(modelId);
        character.characterid = row?.characterid ?? 0;
        character.model = null;
        if (row is not null && LoadModel(character, modelId, 0) is { } template)
        {
            character.TakeBody(template, row.bodyShape);
        }

        character.Dress(accessories);
        character._table = row;
        character.WatchPlaces();
    }

    public static void ResetModelToCharacter(Character character, int modelId)
        => ApplyModelToCharacter(character, modelId);

    /// <summary>The body of a row of the character table, or none.</summary>
    public static Template? LoadModel(Character character, int modelId, int skinId)
        => CharacterTable.Find_id(modelId) is { } row
            ? AssetBundleLoader.LoadAsset<Template>(string.Format(ModelPath, row.bodyShape.ToLowerInvariant(), row.fbx))
            : null;

    /// <summary>Dresses a borrowed player in the colours of the side that he is on, and his name with him.</summary>
    public void DressFor(int team)
    {
        model.OrNull()?.GetInChildren<TeamJersey>(inactiveToo: true)?.Wear(team);
        ui?.nametag?.SetTextColor();
    }

    public SceneObject? GetAccObject(int index) => Acc_obj.GetValueOrDefault(index);

    public void HideAccessories(bool hide)
    {
        foreach (AccessoryItem accessory in m_accessoryItemList)
        {
            accessory.Object.Active = !hide;
        }
    }

    public static void SetVisible(bool visible)
    {
        foreach (Character character in GetAll())
        {
            if (character.model != null)
            {
                character.model.Active = visible;
            }
        }
    }

    public static void ClearSounds()
    {
        foreach (Character character in GetAll())
        {
            character.sound.OrNull()?.StopAll();
        }
    }

    private static void SetLayer(SceneObject thing, Layer layer)
    {
        thing.Layer = layer;
        foreach (SceneObject child in thing.Children)
        {
            SetLayer(child, layer);
        }
    }

    private void TakeBody(Template template, string bodyShape)
    {
        model = template.Copy(Object);
        model.Transform.Reset();
        SetLayer(model, Layer.Named("Character"));
        if (model.GetInChildren<Animator>(inactiveToo: true) is { } body)
        {
            body.Controller = LoadController(this, bodyShape);
        }

        animator.OrNull()?.Initialize(model);
        skinnedMeshRenderer = model.GetInChildren<Figure>(inactiveToo: true);
    }

    /// <summary>
    /// The bones need no watcher: clips place them anew whenever somebody asks, and asking in every frame costs much.
    /// </summary>
    private void WatchPlaces()
    {
        Get<CharacterPositionWatcher>()?.DestroyNow();
        CharacterPositionWatcher watcher = Object.Add<CharacterPositionWatcher>();
        watcher.SetPositionTracking("Character", Transform);
        watcher.SetPositionTracking("Model", model?.Transform);
    }

    private void Dress(uint[]? accessories)
    {
        m_accessoryItemList.Clear();
        Acc_MeshRenderer.Clear();
        foreach (uint id in accessories ?? [])
        {
            if (model != null && AccessoryItem.PutOn(model, (int)id, characterid) is { } accessory)
            {
                m_accessoryItemList.Add(accessory);
                accessory.Object.GetAllInChildren(Acc_MeshRenderer, inactiveToo: true);
            }
        }
    }
}
