using System.Numerics;

namespace Clankdown.Game;

/// <summary>The counters in the corner of each screen with rewards: cards, energy, digi and gold points. Rewards fly there.</summary>
sealed class RewardCounters(Node corner)
{
    Node Cards => corner["robot_icon"];

    public Node this[eRewardTypes kind] => kind switch
    {
        eRewardTypes.EnergyCard => corner["energy_icon"],
        eRewardTypes.DigiPoint => corner["DigiPoint"],
        eRewardTypes.GoldPoint => corner["GoldPoint"],
        _ => Cards,
    };

    /// <summary>Shows the player's balances.</summary>
    /// <param name="toCome">Rewards that are already paid, but have yet to fly to their counters. They are not counted.</param>
    public void Begin(params IEnumerable<(eRewardTypes Kind, int Amount)> toCome)
    {
        SetPoints(Saved.Wallet.DigiPoint - Sum(eRewardTypes.DigiPoint), Saved.Wallet.GoldPoint - Sum(eRewardTypes.GoldPoint));
        Set(this[eRewardTypes.EnergyCard], Saved.Wallet.EnergyUnits - Sum(eRewardTypes.EnergyCard));
        int cardsToCome = toCome.Where(present => this[present.Kind] == Cards).Sum(present => present.Amount);
        Set(Cards, Saved.Game.CardCount - cardsToCome);

        int Sum(eRewardTypes kind) => toCome.Where(present => present.Kind == kind).Sum(present => present.Amount);
    }

    public void SetPoints(int digiPoints, int goldPoints)
    {
        Set(this[eRewardTypes.DigiPoint], digiPoints);
        Set(this[eRewardTypes.GoldPoint], goldPoints);
    }

    /// <param name="finished">Called when the animation has ended.</param>
    public void CountUp(eRewardTypes kind, int amount, Action? finished = null)
    {
        TweenCounter digits = Digits(this[kind]);
        digits.from = digits.to;
        digits.to = Wallet.Sum(digits.to, amount);
        digits.Finished = finished;
        this[kind].Replay();
        digits.Replay();
    }

    /// <summary>Lets a reward fly to its counter, which counts it when it arrives.</summary>
    public Tween Collect(Node present, Vector3 from, eRewardTypes kind, int amount)
    {
        Content.Make("screens/parts/rewards_trail", present);
        MenuSounds.Play(eSoundName.X5_sfx_result_transition);
        TweenPosition flight = present.Own<TweenPosition>();
        flight.From = from;
        flight.To = this[kind].World;
        flight.Finished = () =>
        {
            present.Clear();
            MenuSounds.Play(eSoundName.X5_sfx_reward_popup);
            CountUp(kind, amount);
        };
        present.Replay();
        return flight;
    }

    static void Set(Node counter, int value)
    {
        TweenCounter digits = Digits(counter);
        digits.from = digits.to = value;
        digits.SetCurrentValueToEnd();
    }

    static TweenCounter Digits(Node counter) => counter.All<TweenCounter>(off: true).First();
}
