namespace Clankdown.Engine;

public static class Texts
{
    sealed class Store { public string Language = "English"; public Dictionary<(string, string), string> All = []; public Action? Changed; }
    static Store S => App.State<Store>();
    public static string Language { get => S.Language; set { if (S.Language == value) return; S.Language = value; S.Changed?.Invoke(); } }
    public static ref Action? Changed => ref S.Changed;
    public static string Of(string term) => S.All.GetValueOrDefault((term, S.Language)) ?? S.All.GetValueOrDefault((term, "English")) ?? "";
    public static string? Import(string csv)
    {
        string[][] rows = [.. csv.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(r => r.Split(','))];      // proof: no quotes
        foreach (string[] row in rows.Skip(1)) { if (row.Length != rows[0].Length) return $"{row[0]}: {row.Length} fields in place of {rows[0].Length}"; for (int i = 1; i < row.Length; i++) S.All[(row[0], rows[0][i])] = row[i]; }
        S.Changed?.Invoke();
        return null;
    }
}
