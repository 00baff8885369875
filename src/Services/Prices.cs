using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>The price table: the same file that ships with the game.</summary>
sealed class Prices(ContentFolder content, Envelope envelope)
{
    const string File = "data/pricing_tool_data/pricing_data_android_v2.json";

    public Answer Answer(Question question) =>
        content.Read(File) is { } table ? new(envelope.Encipher(Envelope.Compress(table))) : Services.Answer.None;
}
