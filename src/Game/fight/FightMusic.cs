/*
 * Plays the intro of a fight, then waits until the current song is nearly over and picks its
 * successor. ACTION follows the intro whatever the health; after that, Choose compares the two
 * fighters at each change. Begin sets the place before it plays, and PlayResult stands outside
 * this cycle.
 */
namespace Clankdown.Game;

/// <summary>Adaptive music: at the points where a song may change, the health of both robots chooses the next.</summary>
public sealed class FightMusic : Component
{
    const string Intro = "INTRO", Action = "ACTION", Won = "WIN", Lost = "LOSE";
    const string Foreman = "foreman";
    const float Ahead = 0.2f;
    const float LittleHealth = 0.2f;        // below that, somebody is winning

    string _playlist = Intro;

    static Music Music => Sounds.Music;

    public static void Begin(ChosenFight fight)
    {
        Music.Place = fight is CareerFight { Place.EndsWorks: true } ? Foreman : App.Current.Scene;
        Music.Play(Intro);
    }

    public static void PlayResult(bool isWon) => Music.Play(isWon ? "X5_music_result_win" : "X5_music_result_lose");

    protected override void OnStep()
    {
        if (Node.Own<InGameController>().Fight is not { } fight)
            return;

        bool isNearEnd = Music.Position >= Music.Length - (Music.Fade + Ahead);
        if (!fight.IsRunning || !Music.IsPlaying || !isNearEnd)
            return;

        _playlist = _playlist == Intro ? Action : Choose(fight.Players.Fighter.Health, fight.Opponents.Fighter.Health);
        Music.Play(_playlist);
    }

    static string Choose(float own, float rivals)
    {
        // Exactly 0.2 still counts as even. With 0.1 against 0.5 the result is LOSE, and a tie at
        // 0.1 gives WIN.
        if (Math.Min(own, rivals) >= LittleHealth)
            return Action;

        return own >= rivals ? Won : Lost;
    }
}
