/// <summary>
/// Reads the fields of a script's table as the types of the program. What cannot be converted throws.
/// </summary>
public static class LuaTableFields
{
    extension(LuaTable table)
    {
        /// <summary>0 when it is absent; a fraction is rounded, halves to the even neighbour.</summary>
        public int Int(string key) => ScriptValue.To<int>(table[key]);

        public long Long(string key) => ScriptValue.To<long>(table[key]);

        public float Float(string key) => ScriptValue.To<float>(table[key]);

        /// <summary>Empty for anything that is not a text.</summary>
        public string Text(string key) => table[key] as string ?? "";

        /// <summary>A boolean that must be there.</summary>
        public bool Flag(string key)
            => table[key] as bool? ?? throw new InvalidCastException($"\"{key}\" must be a boolean.");

        /// <summary>A table that must be there.</summary>
        public LuaTable Table(string key)
            => table[key] as LuaTable ?? throw new InvalidCastException($"\"{key}\" must be a table.");

        /// <summary>The values of a table that must be there.</summary>
        public IEnumerable<T> List<T>(string key) => table.Table(key).Values.Select(ScriptValue.To<T>);

        /// <summary>Its values, which must all be tables.</summary>
        public IEnumerable<LuaTable> Rows() => table.Values.Cast<LuaTable>();
    }
}
