using System.Text.Json.Nodes;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>A parcel a week (inbox.json), in the player's language. It expires after some weeks; a game can collect it once.</summary>
sealed class InboxService(ContentFolder content, Envelope envelope, ServerClock clock)
{
    const string File = "inbox.json";
    const int WeeksInStore = 3;

    static readonly TimeSpan Week = TimeSpan.FromDays(7);

    public Answer Answer(Question question)
    {
        JsonArray parcels = ServiceFile.Tree(content, File) as JsonArray ?? [];
        long week = (long)Math.Floor((clock.Now - DateTimeOffset.UnixEpoch) / Week);       // below 0 if the machine's date is before 1970
        string language = (string?)JsonNode.Parse(question.Body)?["lan"] ?? "";
        return new(envelope.Encipher(Json.Text(new
        {
            status = "ok",
            sortBy = "create_ts",
            rewardVersion = $"{week}.{Fingerprint.Number(parcels.ToJsonString())}",
            serverTime = clock.Now.ToUnixTimeMilliseconds(),
            rewardResponseList = parcels.Count == 0 ? [] : Enumerable.Range(0, WeeksInStore).Select(ago => Parcel(parcels, week - ago, language)),
        })));
    }

    JsonObject Parcel(JsonArray parcels, long week, string language)
    {
        int turn = (int)((week % parcels.Count + parcels.Count) % parcels.Count);      // never negative
        JsonObject parcel = ServiceFile.Complete(parcels[turn]!.AsObject(), text => Words.Of(content, text, language));
        parcel["rwd_id"] = week;
        parcel["create_ts"] = week * (long)Week.TotalMilliseconds;
        parcel["expire_ts"] = (week + WeeksInStore) * (long)Week.TotalMilliseconds;
        return parcel;
    }
}
