/// <summary>
/// How gladly the computer would try each play with a character, in per cent. Matches carry it along; what the computer
/// does there is up to its trees and its policy.
/// </summary>
public sealed class AIAttributeData
{
    /// <summary>
    /// Together with hard this is the key of a row: AIAttributeCSVReader searches for both and
    /// takes the first match, so of two rows with the same pair the one read earlier counts.
    /// </summary>
    public int id;
    /// <summary>
    /// From here to pass the values go to the match unchanged, as whole numbers.
    /// </summary>
    public int screen;
    public int steal;
    public int block;
    public int threePoint;
    public int shootFake;
    public int boxout;
    public int defFaceup;
    public int defStance;
    public int defPostSpin;
    public int dodge;
    public int dribble;
    public int threeLineMoving;
    public int mark;
    public int rebound;
    public int middleShoot;
    public int insideShoot;
    public int noMark;
    public int helpTeam;
    public int idle;
    public int insideDunk;
    public int keepArea;
    public int layup;
    public int pickup;
    public int postup;
    public int passRequest;
    public int pass;

    /// <summary>The difficulty for which this holds.</summary>
    public int hard;

    /// <summary>
    /// Columns are found by position alone, 0 for id up to 27 for hard, in the order of the fields.
    /// A column put in or left out shifts each one behind it, so that, say, a new column at 5 would
    /// put its number into shootFake and the old shootFake into boxout.
    /// </summary>
    internal static AIAttributeData Read(LobbyRow row) => new()
    {
        id = row.Int(0),
        screen = row.Int(1),
        steal = row.Int(2),
        block = row.Int(3),
        threePoint = row.Int(4),
        shootFake = row.Int(5),
        boxout = row.Int(6),
        defFaceup = row.Int(7),
        defStance = row.Int(8),
        defPostSpin = row.Int(9),
        dodge = row.Int(10),
        dribble = row.Int(11),
        threeLineMoving = row.Int(12),
        mark = row.Int(13),
        rebound = row.Int(14),
        middleShoot = row.Int(15),
        insideShoot = row.Int(16),
        noMark = row.Int(17),
        helpTeam = row.Int(18),
        idle = row.Int(19),
        insideDunk = row.Int(20),
        keepArea = row.Int(21),
        layup = row.Int(22),
        pickup = row.Int(23),
        postup = row.Int(24),
        passRequest = row.Int(25),
        pass = row.Int(26),
        hard = row.Int(27),
    };

    /// <summary>
    /// Builds a new object at each call, so players with the same row don't share one. Neither id
    /// nor hard goes along, as they have done their work once the row is found. A habit added to
    /// the class has to be added here and in Read, or the match keeps its default.
    /// </summary>
    internal ZanraLobby2Game.AIActionProb ToChances() => new()
    {
        screen = screen,
        steal = steal,
        block = block,
        threePoint = threePoint,
        shootFake = shootFake,
        boxout = boxout,
        defFaceup = defFaceup,
        defStance = defStance,
        defPostSpin = defPostSpin,
        dodge = dodge,
        dribble = dribble,
        threeLineMoving = threeLineMoving,
        mark = mark,
        rebound = rebound,
        middleShoot = middleShoot,
        insideShoot = insideShoot,
        noMark = noMark,
        helpTeam = helpTeam,
        idle = idle,
        insideDunk = insideDunk,
        keepArea = keepArea,
        layup = layup,
        pickup = pickup,
        postup = postup,
        passRequest = passRequest,
        pass = pass,
    };
}
