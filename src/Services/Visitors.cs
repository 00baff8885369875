using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>The visitors' book: the robots that have signed it (visitors.csv), and their portraits. Any other id gets the player's portrait.</summary>
sealed class Visitors(ContentFolder content)
{
    const string File = "visitors.csv", Player = "duhh";

    public Answer Answer(Question question)
    {
        string[] signed = [.. ServiceFile.Table(content, File).Rows.Select(row => row["robot"])];
        return question.Path.Split('/') switch
        {
            ["me", "friends"] => new(Json.Text(new { data = signed.Select(robot => new { id = robot }) })),
            [var visitor, "picture"] => new($"picture 84 92\nart {(signed.Contains(visitor) ? visitor : Player)}"),
            _ => Services.Answer.None,
        };
    }
}
