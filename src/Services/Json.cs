using System.Text.Encodings.Web;
using System.Text.Json;

namespace Clankdown.Services;

static class Json
{
    static readonly JsonSerializerOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string Text(object value) => JsonSerializer.Serialize(value, Readable);

    public static Answer Answer(object value) => new(Text(value));
}
