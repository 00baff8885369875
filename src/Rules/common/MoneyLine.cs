namespace Clankdown.Rules;

/// <summary>Where money came from or went to, in the format of analytics events: ten fields, some of them empty.</summary>
static class MoneyLine
{
    const int Fields = 10;

    public static string Earned(params ReadOnlySpan<object?> fields) => Line(fields, "Source");

    public static string Spent(params ReadOnlySpan<object?> fields) => Line(fields, "Sink");

    static string Line(ReadOnlySpan<object?> fields, string way) => string.Join(';', fields) + new string(';', Fields - fields.Length + 1) + way;
}
