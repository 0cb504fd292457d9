/*
 * Turns a player's live state into a fixed-length binary record and back. Of takes the values from
 * the character and the ball, Write puts them out, and Read rebuilds a record from those bytes.
 * The stream holds neither names nor lengths, so the parameter list, Write and Read must keep one
 * order and the same types. AIDataCollector writes one record per character and then uses
 * WritePlace for the ball.
 */
using System.Numerics;
using Zanra.RLFeature;

namespace Zanra;

/// <summary>
/// A player in a recording of play, 39 bytes in the order of these members. Their names are those of its JSON.
/// </summary>
internal sealed record PlayerSnapshot(
    Vector3 position,
    float yaw,
    float vimorValue,
    bool vimorCanConsume,
    float rimCharacterYZeroDistance,
    bool isKeepAndDribble,
    bool driveInCoolTime,
    bool canVimor,
    ushort behaviour,
    float shootPercent,
    bool giveMeTheBall,
    bool canThreePoint,
    bool canStealNotMovingForward,
    bool canStealMovingForward,
    bool ownBall)
{
    /// <summary>
    /// A character without a vimor gets 0, false and false in its three members. The shot
    /// percentage is capped from above only: 130 is stored as 100.
    /// </summary>
    public static PlayerSnapshot Of(Character player) => new(
        player.position,
        player.state.yaw,
        player.skill.vimor?.gauge ?? 0,
        player.skill.vimor?.consumable == true,
        IExtractor.GetBaseketDistance(player),
        IExtractor.GetCannotDribble(player),
        player.m_drivein_coolTime,
        player.skill.vimor is { } gauge && player.skill.CanZanraBehaviour(gauge.current.charBehavID),
        (ushort)player.state.behaviour,
        MathF.Min(100, IExtractor.JumpShotPercent(player)),
        player.state.giveMeTheBall,
        player.IsThreePoint(),
        IExtractor.GetCanSteal(player),
        IExtractor.GetCanSteal(player, movingForward: true),
        Ball.Current.IsOwner(player.charID));

    /// <summary>
    /// C# evaluates arguments from left to right, so the order of these reads is the order of the
    /// bytes. A stream that ends early throws EndOfStreamException.
    /// </summary>
    public static PlayerSnapshot Read(BinaryReader file) => new(
        ReadPlace(file), file.ReadSingle(), file.ReadSingle(), file.ReadBoolean(), file.ReadSingle(),
        file.ReadBoolean(),
        file.ReadBoolean(), file.ReadBoolean(), file.ReadUInt16(), file.ReadSingle(), file.ReadBoolean(),
        file.ReadBoolean(),
        file.ReadBoolean(), file.ReadBoolean(), file.ReadBoolean());

    public static Vector3 ReadPlace(BinaryReader file) => new(file.ReadSingle(), file.ReadSingle(), file.ReadSingle());

    public static void WritePlace(BinaryWriter file, Vector3 place)
    {
        file.Write(place.X);
        file.Write(place.Y);
        file.Write(place.Z);
    }

    public void Write(BinaryWriter file)
    {
        WritePlace(file, position);
        file.Write(yaw);
        file.Write(vimorValue);
        file.Write(vimorCanConsume);
        file.Write(rimCharacterYZeroDistance);
        file.Write(isKeepAndDribble);
        file.Write(driveInCoolTime);
        file.Write(canVimor);
        // The member's type picks the overload, here two bytes; as an int it would make 41 bytes
        // of the 39.
        file.Write(behaviour);
        file.Write(shootPercent);
        file.Write(giveMeTheBall);
        file.Write(canThreePoint);
        file.Write(canStealNotMovingForward);
        file.Write(canStealMovingForward);
        file.Write(ownBall);
    }
}
