namespace Clankdown.Game;

/// <summary>The opening, in which the light comes on over the player's team.</summary>
public sealed class TitleVideo : Component
{
    const float SecondsOfDark = 0.3f, SecondsWithName = 1.5f, SecondsOfCheers = 5.3f;

    /// <param name="canBeSkipped">Whether any key or click ends it.</param>
    public static void Play(bool canBeSkipped, Action finished)
    {
        if (Node.Named(nameof(TitleVideo))?.Get<TitleVideo>() is { } title)
            title.Run(title.Show(canBeSkipped, finished));
        else
            finished();
    }

    /// <summary>At the first launch the terms are shown before, which have the game's name on them, too.</summary>
    protected override void OnCreate() => Node["name"].On = VideoPlayer.HasAgreed;

    IEnumerable<Wait> Show(bool canBeSkipped, Action finished)
    {
        Routine opening = Run(LightUp());
        do
            yield return Wait.Step;
        while (!opening.Done && !(canBeSkipped && App.Current.Input.PressedAny));

        opening.Stop();
        TitleTeam.Leave();
        finished();
    }

    IEnumerable<Wait> LightUp()
    {
        Node["name"].On = Node["sequence"].On = true;
        MenuSounds.Play(eSoundName.X5_sfx_tier_unlocked);
        yield return Wait.RealSeconds(SecondsOfDark);

        TitleTeam.LightUp(SecondsWithName + SecondsOfCheers);
        Sounds.Play("crowd_roar");
        yield return Wait.RealSeconds(SecondsWithName);

        Node["name"].Replay();          // it fades out
        yield return Wait.RealSeconds(SecondsOfCheers);
    }
}
