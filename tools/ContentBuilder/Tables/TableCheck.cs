/*
 * Checks one table in three passes: CheckNames compares the header with the declared columns, Run
 * then takes each record through Check, and finally looks for values that some row must have.
 * Check collects the cells in _values, on which repeats and the final pass depend. An instance
 * serves one Run, since a second would find its values already seen. Problems are gathered in
 * Mistakes and do not stop the check.
 */
using Tables;

namespace Sideline.ContentBuilder;

/// <summary>Goes through one table file and gathers everything that is wrong with it.</summary>
internal sealed class TableCheck(TableShape table, string path, TableRules rules)
{
    private readonly Dictionary<TableColumn, HashSet<string>> _values =
        table.Columns.ToDictionary(column => column, _ => new HashSet<string>());

    public List<Mistake> Mistakes { get; } = [];

    public void Run(string text)
    {
        int width = CheckNames(new CsvReader(text));
        TableReader reader = table.Read(text);
        for (int place = 0; Next(reader); place++)
        {
            if (!table.IsVertical && reader.Width != width)
            {
                Report(reader.LineOf(0), reader.Width, $"The record has {reader.Width} cells and the header {width}.");
            }

            foreach (TableColumn column in table.Columns)
            {
                Check(column, reader, place);
            }
        }

        // Has to wait for the last record, because only then does _values hold every cell that
        // could be read.
        foreach (TableColumn column in table.Columns)
        {
            foreach (string missing in column.Needs.Except(_values[column]))
            {
                Report(1, column.Cell, $"{column.Name}: The game needs a row with \"{missing}\".");
            }
        }
    }

    // The game never reads the names; they are there so that nobody writes into the wrong column.
    private int CheckNames(CsvReader csv)
    {
        csv.Read();
        // Taken before the loop, which in a vertical table moves on to other lines. There each
        // name opens a line of its own, so the columns must come in the order of the lines.
        int width = csv.Count;
        foreach (TableColumn column in table.Columns)
        {
            int cell = table.IsVertical ? 0 : column.Cell;
            string name = cell < csv.Count ? csv[cell].ToString() : "";
            if (name != column.Name)
            {
                Report(csv.Line, cell, $"\"{name}\" stands in the place of {column.Name}.");
            }

            if (table.IsVertical)
            {
                csv.Read();
            }
        }

        return width;
    }

    private bool Next(TableReader reader)
    {
        // Reports a bad record and tries the next, which relies on the reader having moved past
        // it. Such records do not raise the place counted in Run.
        while (true)
        {
            try
            {
                return reader.Next();
            }
            catch (TableException error)
            {
                Report(error.Line, 0, error.Problem);
            }
        }
    }

    private void Check(TableColumn column, TableReader reader, int place)
    {
        try
        {
            string cell = column.Read(reader);
            // Repeats are judged by the whole cell, before it is split, so all values of a list
            // share the answer. An empty list is recorded but has no values to test.
            bool isRepeated = !_values[column].Add(cell);
            foreach (string value in column.Split(cell))
            {
                foreach (Attribute rule in column.Rules)
                {
                    if (rules.ProblemOf(rule, value, place, isRepeated) is { } problem)
                    {
                        Report(reader.LineOf(column.Cell), column.Cell, $"{column.Name}: {problem}");
                    }
                }
            }
        }
        catch (TableException error)
        {
            // Ends the check of this cell only; the record's other columns still get theirs.
            Report(error.Line, column.Cell, $"{column.Name}: {error.Problem}");
        }
    }

    /// <summary>
    /// Cells are counted from 0 inside and from 1 in a mistake.
    /// </summary>
    private void Report(int line, int cell, string text) => Mistakes.Add(new Mistake(path, line, cell + 1, text));
}
