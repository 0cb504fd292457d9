namespace Zanra;

/// <summary>
/// What the ball does from a moment of the match clock on: who holds it, or along which flight or with which speed it
/// moves, and what the rules and the presentation need to know of the shot or pass. The authority sends it.
/// </summary>
public sealed partial class BallState : Message
{
    [Required(1)] public partial BallBehaviour.ID behaviour { get; set; }

    /// <summary>The match time from which this holds.</summary>
    [Required(2)] public partial float time { get; set; }

    /// <summary>Where the ball is at the record's time.</summary>
    [Optional(3)] public partial Vec3? position { get; set; }

    /// <summary>The owner, shooter or passer, or who last touched a free ball.</summary>
    [Optional(4)] public partial uint charID { get; set; }

    /// <summary>The action that brought this about.</summary>
    [Optional(5)] public partial CharacterBehaviour.ID charBehaviour { get; set; }

    /// <summary>The recorded flight that the ball follows.</summary>
    [Optional(6)] public partial string animation { get; set; }

    /// <summary>What the receiver does when the pass arrives.</summary>
    [Optional(7)] public partial CharacterBehaviour.ID reservedCharBehaviour { get; set; }

    [Optional(20)] public partial BallBehaviour.Type type { get; set; }
    [Optional(21)] public partial bool threePoint { get; set; }

    /// <summary>The shot scores; of a pass in a network match: the catch succeeds.</summary>
    [Optional(22)] public partial bool goalIn { get; set; }

    /// <summary>A defender stood close to the shooter.</summary>
    [Optional(23)] public partial bool marked { get; set; }

    /// <summary>When the shot is decided, on the match clock.</summary>
    [Optional(24)] public partial float loseballTime { get; set; }

    [Optional(25)] public partial float cancelTime { get; set; }

    /// <summary>What the acting character's animator played.</summary>
    [Optional(26)] public partial string charanim { get; set; }

    /// <summary>Seconds from the record's arrival until a network match applies it.</summary>
    [Optional(27)] public partial float reservedtime { get; set; }

    [Optional(28)] public partial uint passiveSkillId { get; set; }

    /// <summary>With which speed a free ball sets off.</summary>
    [Optional(30)] public partial Vec3? velocity { get; set; }

    [Optional(31)] public partial bool canOtherTeamPickUp { get; set; }
    [Optional(40)] public partial uint passReceiver { get; set; }
    [Optional(41)] public partial BallBehaviour.PassType passType { get; set; }
    [Optional(42)] public partial bool nicePass { get; set; }

    /// <summary>Of a shot in a network match: it beats the buzzer.</summary>
    [Optional(43)] public partial bool isLongPass { get; set; }

    [Optional(44)] public partial uint passintercepter { get; set; }

    /// <summary>Flight time of a pass.</summary>
    [Optional(45)] public partial float duration { get; set; }

    [Optional(46)] public partial uint passLevel { get; set; }

    /// <summary>The receiver's bonus; of a shot in a network match: by how much something has changed its chance.</summary>
    [Optional(47)] public partial float nicepassPercent { get; set; }

    [Optional(48)] public partial float nicepassTime { get; set; }
    [Optional(49)] public partial bool wideopen { get; set; }

    /// <summary>
    /// In a network match: the holder has called a shot or a pass off; of a shot: such fakes have cost it some of its chance.
    /// </summary>
    [Optional(50)] public partial bool shootcancel { get; set; }
    [Optional(51)] public partial bool isRageShot { get; set; }
}
