namespace Clankdown.Tools;

/// <summary>Which clips all robots share, and how fast each robot plays its clips.</summary>
static class ClipFiles
{
    const string Speed = "1.0";    // slow and fast moves live in the frame data

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        yield return new("data/config/animation/basic.txt", Names(eCharacterState.GetUpBack, eCharacterState.GetOut));
        yield return new("data/config/animation/reaction.txt", Names(eCharacterState.LP1Reaction, eCharacterState.FallChestReaction));
        yield return new("data/config/animation/actions.txt", Names(eCharacterState.LP1, eCharacterState.HP3));

        string[] speeds = [.. Names(eCharacterState.GetUpBack, eCharacterState.SP3Reaction).Select(clip => $"{clip},{Speed}"), "#EOF"];
        foreach (Row robot in tables["roster"])
            foreach (string side in (string[])["player", "opponent"])
                yield return new($"data/AnimationSpeed/{side}/{robot["id"]}.txt", speeds);
    }

    static IEnumerable<string> Names(eCharacterState from, eCharacterState to)
    {
        for (eCharacterState state = from; state <= to; state++)
            yield return state.ToString().ToLowerInvariant();
    }
}
