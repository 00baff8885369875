namespace Clankdown.Game;

/// <summary>The game's own adverts: short reels that the player watches for a reward (rewarded ads), and now and then one between two scenes.</summary>
public static class Reels
{
    /// <summary>Places where a reel can be seen, as reels.csv names them.</summary>
    public const string Gold = "GoldPoints", Energy = "Energy", DailyReward = "Daily_Reward", Exhibition = "Daily_Exihibition",
        SupportCard = "Power_Card", Buff = "Mod_Card", GoldProgramme = "Free_Gold_Offerwall", AfterFight = "Fight_End", Exit = "Exit";

    public static bool AreOffered(string place) => Find(place) != null;

    /// <summary>Plays one reel, or several in a row.</summary>
    /// <param name="pay">Called with what the place pays, if the player has watched them to the end.</param>
    /// <param name="ended">Called once, with whether they have paid.</param>
    public static void Play(string place, Action<int> pay, Action<bool>? ended = null, int count = 1)
    {
        if (Find(place) is not { } found)
        {
            ended?.Invoke(false);
            return;
        }
        ReelPauses.ReelBegins(isAskedFor: true);
        ReelScreen.Play(found.Pays, found.Amount, isSeen =>
        {
            if (isSeen && count > 1)
            {
                Play(place, pay, ended, count - 1);
                return;
            }
            if (isSeen)
                found.CountAndPay(() => pay(found.Amount));
            ended?.Invoke(isSeen);
        });
    }

    /// <summary>Goes on, after a reel that nobody asked for if it is time for one.</summary>
    public static void Interrupt(string place, Action? goOn = null)
    {
        if (ReelPauses.AreOver && Find(place) is { } found)
        {
            ReelPauses.ReelBegins(isAskedFor: false);
            ReelScreen.Play("", 0, _ => found.CountAndPay(() => goOn?.Invoke()));
        }
        else
        {
            goOn?.Invoke();
        }
    }

    static ReelPlace? Find(string place) => ReelScreen.IsPlaying ? null : ReelPlace.All.FirstOrDefault(known => known.Name == place && known.IsOpen);
}
