namespace Tables;

/// <summary>
/// Reads comma-separated values, one record after the other, and never fails: every text is some list of records.
/// Inside quotes a comma and a line end belong to the cell, and two quotes stand for one.
/// </summary>
public sealed class CsvReader(string text)
{
    private const int MostCells = 1000;

    private readonly List<int> _ends = [];
    private char[] _cells = new char[256];
    private int _length;
    private int _next;
    private int _line;

    private enum State
    {
        LineStart,
        AfterComma,
        Plain,
        Quoted,
        QuoteSeen,
    }

    /// <summary>The line on which the record begins, counted from 1.</summary>
    public int Line { get; private set; }

    /// <summary>How many cells the record has; an empty line has none.</summary>
    public int Count => _ends.Count;

    /// <summary>A cell of the record. It stands until the next record is read.</summary>
    public ReadOnlySpan<char> this[int index] => _cells.AsSpan((index == 0 ? 0 : _ends[index - 1]).._ends[index]);

    /// <summary>Goes to the next record. False when there is none.</summary>
    public bool Read()
    {
        _ends.Clear();
        _length = 0;
        Line = _line + 1;
        State state = State.LineStart;
        while (_next < text.Length)
        {
            _line++;
            state = ReadLine(state);
            if (state != State.Quoted)
            {
                if (state != State.LineStart)
                {
                    FinishCell();
                }

                return true;
            }

            Append('\r');
            Append('\n');
        }

        if (state == State.Quoted)
        {
            FinishCell();
        }

        return Count > 0;
    }

    private State ReadLine(State state)
    {
        for (; _next < text.Length; _next++)
        {
            char c = text[_next];
            if (c is '\r' or '\n')
            {
                _next += c == '\r' && _next + 1 < text.Length && text[_next + 1] == '\n' ? 2 : 1;
                break;
            }

            state = Take(c, state);
        }

        return state;
    }

    private State Take(char c, State state)
    {
        switch (state)
        {
            case State.Quoted when c == '"':
                return State.QuoteSeen;
            case State.Quoted:
                Append(c);
                return State.Quoted;
            case State.LineStart or State.AfterComma when c == '"':
                return State.Quoted;
            case not State.Quoted when c == ',':
                FinishCell();
                return State.AfterComma;
            default:
                Append(c);
                // Whatever follows a closing quote opens the quotes again.
                return state == State.QuoteSeen ? State.Quoted : State.Plain;
        }
    }

    private void Append(char c)
    {
        if (_length == _cells.Length)
        {
            Array.Resize(ref _cells, _length * 2);
        }

        _cells[_length++] = c;
    }

    private void FinishCell()
    {
        if (_ends.Count < MostCells)
        {
            _ends.Add(_length);
        }
        else
        {
            _length = _ends[^1];
        }
    }
}
