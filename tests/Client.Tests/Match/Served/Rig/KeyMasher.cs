using System.Numerics;
using Sideline;
using Zanra;

/// <summary>A user who presses whatever is lit, and mostly runs after the ball so that something comes of it.</summary>
internal static class KeyMasher
{
    private static readonly Key[] s_keys =
        [HeadlessMatch.Shoot, HeadlessMatch.Pass, HeadlessMatch.Drive, HeadlessMatch.Defend, HeadlessMatch.Special];

    /// <summary>Frames until each key that is down is let go. What a match before has left here is never read.</summary>
    private static readonly int[] s_framesLeft = new int[s_keys.Length];

    /// <summary>Gives every player every ordinary skill, before the server loads the match.</summary>
    public static void TeachAll()
    {
        foreach (ZanraLobby2Game.CharacterInfo player in ZanraLobby2Game.Instance.characters)
        {
            player.skillinfos = RandomKeysTests.AllOrdinarySkills();
        }
    }

    /// <summary>Mostly toward the ball, or with it toward the rim.</summary>
    public static Vector3 ChooseWay(Character player, Chance chance)
    {
        Vector3 goal = Ball.Current.owner == player ? Basket.Rim : Ball.Current.position;
        return chance.NextUnit() switch
        {
            < 0.2f => Vector3.Zero,
            < 0.6f => VectorEx.FromYaw(chance.Range(0f, 360f)),
            _ => VectorEx.Normalize((goal - player.position).YZero()),
        };
    }

    /// <summary>One frame of the user of the machine in which it is called.</summary>
    public static void Press()
    {
        if (Character.user is not { } user || Camera.Main is not { } camera)
        {
            return;
        }

        (InputState keys, Chance chance) = (Here.Engine.Input, Chance.Play);
        if (chance.NextUnit() < 0.05f)
        {
            Vector3 way = ChooseWay(user, chance);
            keys.Tilt(PadAxis.LeftX, Vector3.Dot(way, camera.Transform.Right));
            keys.Tilt(PadAxis.LeftY, -Vector3.Dot(way, VectorEx.Normalize(camera.Transform.Forward.YZero())));
        }

        for (int i = 0; i < s_keys.Length; i++)
        {
            if (!keys.IsDown(s_keys[i]))
            {
                if (chance.NextUnit() < 0.012f)
                {
                    s_framesLeft[i] = chance.Range(2, 42);
                    keys.Press(s_keys[i]);
                }
            }
            else if (--s_framesLeft[i] == 0)
            {
                keys.Release(s_keys[i]);
            }
        }
    }
}
