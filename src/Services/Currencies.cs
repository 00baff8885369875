using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>Exchange rates for the US dollar (currencies.csv).</summary>
sealed class Currencies(ContentFolder content)
{
    const string File = "currencies.csv";

    public Answer Answer(Question question) => new(Convert.ToBase64String(Envelope.Compress(Json.Text(Read()))));

    IEnumerable<object> Read()
    {
        foreach (Row row in ServiceFile.Table(content, File).Rows)
            if (row.Text("name", out string name) & row.Text("code", out string currencyCode) & row.Text("symbol", out string currencySymbol)
                & row.Text("country", out string countryCode) & row.Double("per_dollar", out double amount))
                yield return new { name, currencySymbol, currencyCode, countryCode, amount };
    }
}
