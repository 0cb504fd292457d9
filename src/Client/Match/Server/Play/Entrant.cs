using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.Serving;

/// <summary>What the umpire remembers of a character: what was last said of him by whoever simulates him.</summary>
internal sealed class Entrant(Character character)
{
    /// <summary>Metres a second that nobody keeps up.</summary>
    private const float TopSpeed = 9;

    /// <summary>Metres that can be saved up, for messages that were held back and come in a heap.</summary>
    private const float MostSaved = 8;

    private Vector3 _place;
    private float _placeTime;
    private float _saved;

    public Character Character => character;

    /// <summary>The action of the last message.</summary>
    public ID Action { get; set; }

    /// <summary>The last record that was ruled on.</summary>
    public CharacterState? Record { get; set; }

    /// <summary>A special move that has been paid for and has not begun.</summary>
    public ID Granted { get; set; }

    /// <summary>The pick-up that the ball's authority has still to answer.</summary>
    public CharacterState? Pickup { get; set; }

    /// <summary>
    /// Since when he has run free although he holds the ball, on the match clock; 0 while he doesn't.
    /// </summary>
    public float UnawareSince { get; set; }

    /// <summary>The server has put him where his copy is.</summary>
    public void Place() => (_place, _placeTime, _saved) = (character.position, GameTime.local, 2);

    /// <summary>Takes his word for where he is, unless he cannot have got there.</summary>
    public bool TryReach(Vector3 claimed)
    {
        float left = _saved + (TopSpeed * (GameTime.local - _placeTime)) - VectorEx.DistanceYZero(_place, claimed);
        if (left < 0)
        {
            return false;
        }

        (_place, _placeTime, _saved) = (claimed, GameTime.local, MathF.Min(left, MostSaved));
        return true;
    }
}
