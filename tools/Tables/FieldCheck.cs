namespace Clankdown.Tools;

/// <summary>Checks each field of the tables, and whether the rows and columns exist that the game reads.</summary>
static class FieldCheck
{
    /// <summary>The columns that have to be unique together. Tables that are not listed have other checks for this.</summary>
    static readonly Dictionary<string, string[]> Keys = new()
    {
        ["balance"] = ["name"],
        ["packs"] = ["pack", "set"],
        ["special_unlocks"] = ["special", "grade", "level"],
        ["specials"] = ["special", "level"],
        ["scoreboards"] = ["board"],
        ["fight_rewards"] = ["reward"],     // saved games contain these names
        ["minds"] = ["mind"],
        ["clips/portraits"] = ["robot"],
        ["portraits/faces"] = ["robot"],
        ["services/visitors"] = ["robot"],
        ["sounds/groups"] = ["group"],
    };

    /// <summary>Finds mistakes that make a table unreadable: the game leaves out the row, or shifts others.</summary>
    public static IReadOnlyList<string> FindUnreadable(DesignTables tables)
    {
        var schema = new TableSchema(tables).Design;
        string[] missing = [.. FindMissing(tables, schema)];
        if (missing.Length > 0)
            return missing;             // all else may follow from it

        CheckFields(tables, schema);
        NameCheck.CheckOrders(tables);
        QuestCheck.Check(tables);
        return [.. FindMissingNumbers(tables), .. tables.Mistakes.Distinct()];
    }

    /// <summary>Finds missing rows of balance.csv whose names the game puts together. For the other numbers, see SourceCode.cs.</summary>
    static IEnumerable<string> FindMissingNumbers(DesignTables tables)
    {
        var blows = Enum.GetValues<eCharacterState>().Where(state => state.IsBlow()).Select(blow => $"{blow}");
        return from name in blows.Concat(["promotion_bronze", "promotion_silver", "promotion_gold"])
               where !tables["balance"].Any(row => row["name"] == name)
               select $"{tables.Open("balance").Name}: the row \"{name}\" is missing";
    }

    /// <summary>Finds missing columns, and rows in which a field is missing, so that all others stand in the wrong column.</summary>
    public static IEnumerable<string> FindMissing(DesignTables tables, Dictionary<string, (TableSchema.ColumnType Type, string Columns)[]> schema)
    {
        foreach (var (name, columns) in schema)
        {
            DataFile table = tables.Open(name);
            foreach (string column in columns.SelectMany(column => column.Columns.Split(' ')).Except(table.Fields))
                yield return $"{table.Name}:1: the column \"{column}\" is missing";
            foreach (Row row in table.Rows.Where(row => row.FieldCount < table.Fields.Count))
                yield return $"{table.Name}:{row.Line}: {row.FieldCount} fields in place of {table.Fields.Count}";
        }
    }

    /// <summary>Checks all fields. The tables collect the mistakes.</summary>
    public static void CheckFields(DesignTables tables, Dictionary<string, (TableSchema.ColumnType Type, string Columns)[]> schema)
    {
        foreach (var (name, columns) in schema)
            foreach (var (type, fields) in columns)
                foreach (string field in fields.Split(' ').Intersect(tables.Open(name).Fields))
                    foreach (Row row in tables[name])
                        type(row, field);
    }

    /// <summary>Finds columns that nothing reads, and rows that repeat another one.</summary>
    public static IEnumerable<string> FindUnused(DesignTables tables, Dictionary<string, (TableSchema.ColumnType Type, string Columns)[]> schema)
    {
        foreach (var (name, columns) in schema)
        {
            DataFile table = tables.Open(name);
            IEnumerable<string> read = columns.SelectMany(column => column.Columns.Split(' '));
            foreach (string field in table.Fields.Except(read).Where(field => !field.StartsWith('#')))
                yield return $"{table.Name}:1: nothing reads the column \"{field}\". For a comment, begin its name with #."
                    + " Otherwise add it to tools/Tables/TableSchema.cs, and read it where the game reads this table";
            if (!Keys.TryGetValue(name, out string[]? key))
                continue;
            var sameKeys = table.Rows.GroupBy(row => string.Join(',', key.Select(field => row[field])));
            foreach (Row[] twice in sameKeys.Select(rows => rows.ToArray()).Where(rows => rows.Length > 1))
                yield return $"{table.Name}:{twice[1].Line}: line {twice[0].Line} already has the same {string.Join(", ", key)}";
        }
    }
}
