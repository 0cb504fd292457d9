/*
 * Finds the bones of the current model by their paths and keeps each in a field, so that the tree
 * is searched on first use and not on every call. The properties pass their field by reference to
 * Bone, which fills it and falls back to the player's own Transform, so callers get a place even
 * when a bone is missing. Only ballBone goes its own way and may be null.
 */
using Sideline;

namespace Zanra;

/// <content>
/// The bones that the ball, effects and signs hang on. Without a body all of them are the player himself.
/// </content>
public sealed partial class Character
{
    private const string Spine = "Bip01/Bip01 Pelvis/Bip01 Spine/Bip01 Spine1/Bip01 Spine2";
    private const string Neck = Spine + "/Bip01 Neck";
    private const string Head = Neck + "/Bip01 Head";
    /// <summary>
    /// The arms branch off the neck in this skeleton, not off the upper spine.
    /// </summary>
    private const string RightForearm = Neck + "/Bip01 R Clavicle/Bip01 R UpperArm/Bip01 R Forearm";
    private const string LeftForearm = Neck + "/Bip01 L Clavicle/Bip01 L UpperArm/Bip01 L Forearm";

    private Transform? _ballBone;
    private Transform? _headBone;
    private Transform? _lCalf;
    private Transform? _lClavicle;
    private Transform? _lThigh;
    private Transform? _lUpperArm;
    private Transform? _Pelvis;
    private Transform? _rCalf;
    private Transform? _rClavicle;
    private Transform? _rHand;
    private Transform? _lHand;
    private Transform? _rThigh;
    private Transform? _rUpperArm;
    private Transform? _spine2;

    /// <summary>The point between the hands that clips move the ball with.</summary>
    public Transform? ballBone
    {
        // Gives null without a body or a Ball_Point, so callers must check. A failed search is not
        // remembered and runs again on the next call.
        get
        {
            if (_ballBone == null && model != null)
            {
                _ballBone = model.Find("Ball_Point")?.Transform;
            }

            return _ballBone;
        }
    }

    /// <summary>
    /// A skeleton without the nub gives the head itself; the hands fall back to their forearms in
    /// the same way.
    /// </summary>
    public Transform headBone => Bone(ref _headBone, Head + "/Bip01 HeadNub", Head);

    public Transform rHand => Bone(ref _rHand, RightForearm + "/Bip01 R Hand", RightForearm);

    public Transform lHand => Bone(ref _lHand, LeftForearm + "/Bip01 L Hand", LeftForearm);

    public Transform spine2 => Bone(ref _spine2, Spine);

    public Transform Pelvis => Bone(ref _Pelvis, "Bip01/Bip01 Pelvis");

    public Transform lThigh => Bone(ref _lThigh, "Bip01/Bip01 Pelvis/Bip01 L Thigh");

    public Transform rThigh => Bone(ref _rThigh, "Bip01/Bip01 Pelvis/Bip01 R Thigh");

    public Transform lCalf => Bone(ref _lCalf, "Bip01/Bip01 Pelvis/Bip01 L Thigh/Bip01 L Calf");

    public Transform rCalf => Bone(ref _rCalf, "Bip01/Bip01 Pelvis/Bip01 R Thigh/Bip01 R Calf");

    public Transform lClavicle => Bone(ref _lClavicle, Neck + "/Bip01 L Clavicle");

    public Transform rClavicle => Bone(ref _rClavicle, Neck + "/Bip01 R Clavicle");

    public Transform lUpperArm => Bone(ref _lUpperArm, Neck + "/Bip01 L Clavicle/Bip01 L UpperArm");

    public Transform rUpperArm => Bone(ref _rUpperArm, Neck + "/Bip01 R Clavicle/Bip01 R UpperArm");

    private Transform Bone(ref Transform? bone, string path, string? otherPath = null)
    {
        if (bone != null)
        {
            return bone;
        }

        if (model == null)
        {
            // Not stored in the field, so the real bone is looked up once there is a body.
            return Transform;
        }

        SceneObject? found = model.Find(path) ?? (otherPath is null ? null : model.Find(otherPath));
        // With a body, the fallback is stored too: a path that is missing is not searched again
        // while the field holds it.
        return bone = found?.Transform ?? Transform;
    }
}
