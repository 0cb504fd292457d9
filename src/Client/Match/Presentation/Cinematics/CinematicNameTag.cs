using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Says who an actor of a film is: position, name and club.</summary>
public partial class CinematicNameTag : Component
{
    public Label characterName = null!;
    public Label? clubName;
    public DrawingView positionImage = null!;

    private const float NameSize = 40;
    private const float ClubSize = 35;

    /// <summary>From so many metres on a name is smaller, like its player, so that it covers no other.</summary>
    private const float NearDistance = 5.5f;

    private Transform? targetCharacter;
    private CinematicCharacter? cinematicCharacter;

    public void AddInformation(Character.GamePosition position, string nickName, string guildName, Transform target)
    {
        characterName.Text = Markup.Plain(nickName);
        if (clubName is not null)
        {
            clubName.Text = Markup.Plain(guildName);
            clubName.Object.Active &= Define.m_bShowGuildNameInNameTag;
        }

        positionImage.Drawing = PlayerIcons.PositionOf(position);
        targetCharacter = target;
    }

    /// <summary>Goes to an actor, and stays with him.</summary>
    public void SetTransform(Transform? target)
    {
        targetCharacter = target;
        if (target != null && Camera.Main is not null)
        {
            Transform.Position = target.Position;
        }
    }

    protected override void OnCreated()
    {
        characterName.Size = NameSize;
        Ko.LocalizationManager.LocalizeGameObject(characterName.Object);
        clubName?.Size = ClubSize;
    }

    // Late, so that the empty tag of an actor whom a cue has just brought in is never painted.
    protected override void OnLateFrame()
    {
        if (targetCharacter == null || Camera.Main is not { } camera)
        {
            return;
        }

        float distance = Vector3.Distance(camera.Transform.Position, targetCharacter.Position);
        characterName.Object.Parent?.Get<Place>()?.Scale = new Vector2(MathF.Min(1, NearDistance / distance));
        cinematicCharacter ??= targetCharacter.Get<CinematicCharacter>();
        Transform.Position = targetCharacter.Position;
        if (cinematicCharacter is { isCreated: false })
        {
            Object.Active = false;
        }
    }
}
