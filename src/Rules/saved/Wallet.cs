namespace Clankdown.Rules;

/// <summary>The player's money, in two virtual currencies, and energy. Every change is saved before its event is raised.</summary>
public sealed class Wallet
{
    const string Key = "Wallet";

    // a new player has nothing
    public int DigiPoint { get; internal set; }         // the soft currency
    public int GoldPoint { get; internal set; }         // the premium currency
    public int EnergyUnits { get; internal set; }

    public Wallet() => LoadFromPrefs();

    /// <summary>The balance in a currency.</summary>
    public int this[ePurchaseType currency] => currency switch
    {
        ePurchaseType.GOLD_POINTS => GoldPoint,
        ePurchaseType.DIGI_POINTS => DigiPoint,
        _ => 0,
    };

    /// <summary>Raised when money has come: which, why, and how much.</summary>
    public static readonly Signal<ePurchaseType, eProcessType, int> Earned = new();

    /// <summary>Raised when money has gone, in the same way.</summary>
    public static readonly Signal<ePurchaseType, eProcessType, int> Spent = new();

    /// <summary>Raised with the energy that has come, or gone if it is less than 0, and why.</summary>
    public static readonly Signal<int, eProcessType> Recharged = new();

    public void IncreaseCoinsByValue(int coins, ePurchaseType purchaseType, eProcessType processType)
    {
        if (coins < 1)
            return;

        if (purchaseType == ePurchaseType.DIGI_POINTS)
            Saved.Stats[Total.DigiPointsEarned] = Sum(Saved.Stats[Total.DigiPointsEarned], coins);
        Change(purchaseType, coins);
        Earned.Send(purchaseType, processType, coins);
    }

    /// <summary>Takes the price of something. False if the player has too little: then nothing is taken.</summary>
    public bool TryPay(ePurchaseType currency, int price)
    {
        if (price > this[currency])
            return false;

        if (price > 0)
        {
            Change(currency, -price);
            Spent.Send(currency, eProcessType.SPENDED, price);
        }
        return true;
    }

    public void IncreaseEnergyUnitsByValue(int energy, eProcessType processType) => Recharge(Math.Max(energy, 0), processType);
    public void DecreaseEnergyUnitsByValue(int energy) => Recharge(-Math.Max(energy, 0), eProcessType.SPENDED);

    public bool LoadFromPrefs() => SavedRecord.Load(Key, Fields);
    public void SaveToPrefs() => SavedRecord.Save(Key, Fields);

    void Fields(SavedRecord saved)
    {
        DigiPoint = saved.Int("digi", DigiPoint, least: 0);
        GoldPoint = saved.Int("gold", GoldPoint, least: 0);
        EnergyUnits = saved.Int("energy", EnergyUnits, least: 0);
    }

    void Change(ePurchaseType currency, int amount)
    {
        if (currency == ePurchaseType.GOLD_POINTS)
            GoldPoint = Sum(GoldPoint, amount);
        else if (currency == ePurchaseType.DIGI_POINTS)
            DigiPoint = Sum(DigiPoint, amount);
        SaveToPrefs();
    }

    void Recharge(int amount, eProcessType process)
    {
        if (amount == 0)
            return;

        EnergyUnits = Sum(EnergyUnits, amount);
        SaveToPrefs();
        Recharged.Send(amount, process);
    }

    /// <summary>A balance at its maximum stays there.</summary>
    public static int Sum(int balance, int amount) => (int)Math.Clamp((long)balance + amount, 0, int.MaxValue);
}

/// <summary>What a product is paid with.</summary>
public enum ePurchaseType
{
    NONE = -1,
    GOLD_POINTS,
    DIGI_POINTS,
    INAPP,
    FREE,
    MAX,
}

/// <summary>How an amount was received or spent.</summary>
public enum eProcessType
{
    GRINDED,
    SOLD_EARNED,
    FREE,
    PURCHASED,
    SPENDED,
}
