using System.Globalization;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;
using Sideline;

namespace Zanra;

/// <summary>Where the players stand at the jump ball and after a basket, for every kind of match.</summary>
public sealed class MatchSettings
{
    private const string Path = "Assets/ZanraGame/Res/Tables/matchsettings.xml";

    private static MatchSettings? instance;

    /// <summary>The places, in the order of the game modes' numbers.</summary>
    public readonly List<MatchSetting> listMatchSetting = [];

    /// <summary>The settings, read on first use.</summary>
    public static MatchSettings Instance
    {
        get
        {
            if (instance is null)
            {
                instance = new MatchSettings();
                instance.LoadMatchSettings();
            }

            return instance;
        }
    }

    /// <summary>
    /// The places of the match that is played; a network match has those of single play with as many.
    /// </summary>
    public MatchSetting? Current => listMatchSetting.ElementAtOrDefault(
        GameModeHelper.singlePlay ? (int)GameModeHelper.currentMode : Character.GetAllByTeam(0).Count - 1);

    /// <summary>Asked while the match loads, so that reading the file disturbs nobody later.</summary>
    public void Init()
    {
    }

    /// <summary>Reads the file. An unreadable place is left out and reported with its line.</summary>
    public void LoadMatchSettings()
    {
        if (AssetBundleLoader.LoadAsset<TextAsset>(Path) is not { } text)
        {
            Log.Error($"{Path} is missing: nobody is put in his place.");
            return;
        }

        XDocument document;
        try
        {
            document = XDocument.Parse(text.Text, LoadOptions.SetLineInfo);
        }
        catch (XmlException error)
        {
            Log.Error($"{Path}({error.LineNumber}): {error.Message} Nobody is put in his place.");
            return;
        }

        foreach (XElement setting in document.Descendants("MatchSetting"))
        {
            MatchSetting places = new();
            listMatchSetting.Add(places);
            foreach (XElement team in setting.Elements("Positions").Elements().Elements("Team"))
            {
                if (ListOf(places, team) is { } list)
                {
                    list.AddRange(team.Elements().Select(ReadPlace).OfType<Vector4>());
                }
            }
        }
    }

    private static List<Vector4>? ListOf(MatchSetting places, XElement team)
        => (team.Parent!.Name.LocalName, team.FirstAttribute?.Value) switch
        {
            ("Jumpball", "TEAM1") => places.listPosition_JumpBall_Team1,
            ("Jumpball", "TEAM2") => places.listPosition_JumpBall_Team2,
            ("Resume", "OFFENCE") => places.listPosition_Resume_Offence,
            ("Resume", "DEFENCE") => places.listPosition_Resume_Defence,
            _ => null,
        };

    /// <summary>The attributes count by their order, whatever their names.</summary>
    private static Vector4? ReadPlace(XElement place)
    {
        Span<float> numbers = stackalloc float[4];
        int count = 0;
        foreach (XAttribute attribute in place.Attributes().Skip(1).Take(4))
        {
            if (!float.TryParse(attribute.Value, CultureInfo.InvariantCulture, out numbers[count]))
            {
                break;
            }

            count++;
        }

        if (count == 4)
        {
            return new Vector4(numbers);
        }

        Log.Error($"{Path}({((IXmlLineInfo)place).LineNumber}): a place needs an index, x, y, z and a yaw.");
        return null;
    }
}
