using System.Xml;
using System.Xml.Linq;

namespace Zanra;

/// <summary>The court maps and the sequence evaluations, which are read once and never change.</summary>
public sealed class AIDataWarehouse
{
    /// <summary>No map of a court has more rows or columns than this.</summary>
    private const uint MostCells = 256;

    private static AIDataWarehouse? instance;

    private readonly Dictionary<string, List<AISequenceProb>> sequenceMap = [];
    private readonly OrderedDictionary<uint, CourtMapInfo> courtMaps = [];

    internal AIDataWarehouse(string sequences, string maps)
    {
        foreach (XElement state in Entries(sequences, "AISeqEval"))
        {
            sequenceMap.TryAdd(
                Text(state, "State"), [.. state.Elements("Evals").Select(evals => new AISequenceProb(evals))]);
        }

        foreach (CourtMapInfo map in Entries(maps, "CourtMap").Select(ReadMap))
        {
            courtMaps.TryAdd(map.index, map);
        }
    }

    public static AIDataWarehouse Instance
        => instance ??= new AIDataWarehouse(AITables.Text("aiseqevals.xml"), AITables.Text("courtmaps.xml"));

    public CourtMapInfo? GetCourtMapByGamePosition(Character.GamePosition gamePosition)
        => FindMap(null, AIControlUtil.ConvertGamePositionToString(gamePosition));

    public CourtMapInfo? GetCourtMapByShootInfo(string type, string info) => FindMap(type, info);

    public AISequenceProb? GetAISequenceProb(string gameState, string gamePosition)
        => sequenceMap.GetValueOrDefault(gameState)?.Find(record => record.gamePosition == gamePosition);

    private static IEnumerable<XElement> Entries(string xml, string name)
    {
        try
        {
            return XDocument.Parse(xml).Descendants("root").Elements(name);
        }
        catch (XmlException)
        {
            return [];
        }
    }

    private static CourtMapInfo ReadMap(XElement source)
    {
        CourtMapInfo map = new()
        {
            index = Number(Text(source, "Index")),
            type = Text(source, "Type"),
            info = Text(source, "Info"),
            rows = Math.Min(Number(Text(source, "RowsCount")), MostCells),
            cols = Math.Min(Number(Text(source, "ColumnsCount")), MostCells),
        };
        map.world = new uint[map.rows, map.cols];
        foreach (XElement row in source.Elements())
        {
            uint at = Number(Text(row, "Index"));
            foreach ((int column, XElement cell) in row.Elements().Take(at < map.rows ? (int)map.cols : 0).Index())
            {
                map.world[at, column] = Number(cell.Value);
            }
        }

        map.Translate();
        return map;
    }

    private static string Text(XElement element, string attribute) => (string?)element.Attribute(attribute) ?? "";

    private static uint Number(string text) => uint.TryParse(text, out uint value) ? value : 0;

    private CourtMapInfo? FindMap(string? type, string? info)
    {
        foreach (CourtMapInfo map in courtMaps.Values)
        {
            if (map.info == info && (type is null || map.type == type))
            {
                return map;
            }
        }

        return null;
    }
}
