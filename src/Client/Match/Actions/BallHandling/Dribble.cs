namespace Zanra;

/// <summary>Running with the ball.</summary>
public partial class Dribble : CharacterBehaviour
{
    /// <summary>The ball has been dribbled: after holding it again, it cannot be once more.</summary>
    public bool dribbled;

    public override ID charBehavID => ID.Dribble;

    public override bool CanBehaviour() => ball.IsOwner(charID);

    public override void ProcessSingleBehaviour() => dribbled = true;

    public override void ProcessMultiBehaviour() => dribbled = true;
}
