using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>The player's country, by the machine's locale. For one that is not in countries.csv, the first one is used.</summary>
sealed class Country(ContentFolder content, string locale)
{
    const string File = "countries.csv";

    public Answer Answer(Question question)
    {
        IReadOnlyList<Row> countries = ServiceFile.Table(content, File).Rows;
        string code = locale[(locale.LastIndexOf('-') + 1)..];
        Row? country = countries.FirstOrDefault(row => row["code"] == code) ?? countries.FirstOrDefault();
        return country == null ? Services.Answer.None
            : new("") { Headers = { ["country_code"] = country["code"], ["country_name"] = country["name"] } };
    }
}
