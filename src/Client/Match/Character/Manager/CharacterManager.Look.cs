using Sideline;

namespace Zanra;

/// <content>What tells players apart at a glance.</content>
public sealed partial class CharacterManager
{
    /// <summary>The finish of an opponent, when the user wants to see him at once.</summary>
    public Material? grayScale;

    public Material? defaultShader;
    public Material? ghostShader;
    public Material? grayGhostShader;
    public Material? blinkMaterial;
    public Material? mentorActiveMat;

    /// <summary>The name of the sign of a screen, which every player carries hidden.</summary>
    public string m_screenObj = "Screen_Obj(Clone)";

    /// <summary>The sign of a screen that was last shown or hidden.</summary>
    public SceneObject? screen_obj;

    /// <summary>Shows the red sign under a screener, or hides it and gives him his own colours back.</summary>
    public void Screen_OBJ(Character character, bool screen)
    {
        screen_obj = character.Object.Find(m_screenObj);
        screen_obj?.Active = screen;
        if (!screen)
        {
            character.ShowFinish();
        }
    }

    /// <summary>Gives a player a finish, which is his own when he has none yet.</summary>
    public void ApplyShader(Character character, Material? shader)
    {
        character.shader ??= shader;
        Finish(character.skinnedMeshRenderer, shader);
        foreach (Figure accessory in character.Acc_MeshRenderer)
        {
            Finish(accessory, shader);
        }
    }

    public void ApplyShader(List<Character> characters, Material? shader)
    {
        foreach (Character character in characters)
        {
            ApplyShader(character, shader);
        }
    }

    public void ApplyMotionGhostShader(List<Character> characters) => AddGhosts(characters, ghostShader);

    public void ApplyMotionGrayGhostShader(List<Character> characters) => AddGhosts(characters, grayGhostShader);

    /// <summary>Lays a material over a player, or takes it off.</summary>
    public void UpdateMaterial(Character character, IAsset material, bool isAssign)
    {
        if (material is Material finish)
        {
            character.SetOverlay(finish, isAssign);
        }
    }

    private static void Finish(Figure? figure, Material? shader)
    {
        figure.OrNull()?.Tint = shader?.Tint ?? default;
        figure.OrNull()?.Grey = shader?.Grey ?? 0;
    }

    private static void AddGhosts(List<Character> characters, Material? finish)
    {
        foreach (Character character in characters)
        {
            if (character.model is { IsDestroyed: false, Children.Length: > 2 } model)
            {
                character.motionGhost = model.Children[2].Add<MotionGhost>(ghost =>
                {
                    ghost.character = character;
                    ghost.curShader = finish;
                    ghost.Enabled = false;
                });
            }
        }
    }
}
