namespace Clankdown.Rules;

/// <summary>The player's money, in two virtual currencies, and energy. Every change is saved before its event is raised.</summary>
public sealed class Wallet
{
    const string Key = "Wallet";

    public int DigiPoint;       // the soft currency
    public int GoldPoint;       // the premium currency
    public int EnergyUnits;

    public Wallet()
    {
        if (!LoadFromPrefs())
            SetToDefault();
    }

    // new balance
    public static ref Action<int>? goldPointsCredited => ref App.State<Events>().GoldCredited;
    public static ref Action<int>? goldPointsDebited => ref App.State<Events>().GoldDebited;
    public static ref Action<int>? digiPointsCredited => ref App.State<Events>().DigiCredited;
    public static ref Action<int>? digiPointsDebited => ref App.State<Events>().DigiDebited;
    public static ref Action<int>? energyCredited => ref App.State<Events>().EnergyCredited;
    public static ref Action<int>? energyDebited => ref App.State<Events>().EnergyDebited;

    // amount
    public static ref Action<int, eProcessType>? GoldPointsChanged => ref App.State<Events>().GoldChanged;
    public static ref Action<int, eProcessType>? DigiPointsChanged => ref App.State<Events>().DigiChanged;
    public static ref Action<int, eProcessType>? EnergyChanged => ref App.State<Events>().EnergyChanged;

    // currency, why, and amount; the last to be told
    public static ref Action<ePurchaseType, eProcessType, int>? Earned => ref App.State<Events>().Earned;
    public static ref Action<ePurchaseType, eProcessType, int>? Spent => ref App.State<Events>().Spent;

    public void IncreaseCoinsByValue(int coins, ePurchaseType purchaseType, eProcessType processType)
    {
        if (coins < 1)
            return;

        if (purchaseType == ePurchaseType.GOLD_POINTS)
        {
            Change(ref GoldPoint, coins);
            goldPointsCredited?.Invoke(GoldPoint);
            GoldPointsChanged?.Invoke(coins, processType);
        }
        else if (purchaseType == ePurchaseType.DIGI_POINTS)
        {
            using (Prefs.Together())
            {
                StatsData.Instance.m_DigiCoinsEarned = Sum(StatsData.Instance.m_DigiCoinsEarned, coins);
                StatsData.Instance.SaveToPrefs();
                Change(ref DigiPoint, coins);
            }
            digiPointsCredited?.Invoke(DigiPoint);
            DigiPointsChanged?.Invoke(coins, processType);
        }

        Globals.PlayMenuSound(eSoundName.X5_sfx_coins_added);
        Earned?.Invoke(purchaseType, processType, coins);
    }

    /// <summary>Takes what there is if the balance is smaller; callers check first.</summary>
    public void DecreaseCoinsByValue(int coins, ePurchaseType purchaseType, eProcessType processType)
    {
        if (coins < 1)
            return;

        if (purchaseType == ePurchaseType.GOLD_POINTS)
        {
            Change(ref GoldPoint, -coins);
            goldPointsDebited?.Invoke(GoldPoint);
            GoldPointsChanged?.Invoke(coins, processType);
        }
        else if (purchaseType == ePurchaseType.DIGI_POINTS)
        {
            Change(ref DigiPoint, -coins);
            digiPointsDebited?.Invoke(DigiPoint);
            DigiPointsChanged?.Invoke(coins, processType);
        }

        Globals.PlayMenuSound(eSoundName.X5_sfx_coins_reduced);
        Spent?.Invoke(purchaseType, processType, coins);
    }

    public void IncreaseEnergyUnitsByValue(int energy, eProcessType processType)
    {
        if (energy < 1)
            return;

        Change(ref EnergyUnits, energy);
        energyCredited?.Invoke(EnergyUnits);
        EnergyChanged?.Invoke(energy, processType);
    }

    public void DecreaseEnergyUnitsByValue(int energy, eProcessType processType)
    {
        if (energy < 1)
            return;

        Change(ref EnergyUnits, -energy);
        energyDebited?.Invoke(EnergyUnits);
        EnergyChanged?.Invoke(energy, processType);
    }

    public void SetToDefault()
    {
        DigiPoint = GoldPoint = EnergyUnits = 0;
        SaveToPrefs();
    }

    public bool LoadFromPrefs()
    {
        if (SavedRecord.Open(Key) is not { } record)
            return false;

        int digi = record.Int(0, 0), gold = record.Int(1, 0), energy = record.Int(2, 0);
        if (!record.IsGood())
            return false;

        (DigiPoint, GoldPoint, EnergyUnits) = (digi, gold, energy);
        return true;
    }

    public void SaveToPrefs() => Prefs.Set(Key, ToString());

    public override string ToString() => string.Join(SavedRecord.Separator, DigiPoint, GoldPoint, EnergyUnits);

    void Change(ref int balance, int amount)
    {
        balance = Sum(balance, amount);
        SaveToPrefs();
    }

    /// <summary>A balance at its maximum stays there.</summary>
    internal static int Sum(int balance, int amount) => (int)Math.Clamp((long)balance + amount, 0, int.MaxValue);

    sealed class Events
    {
        public Action<int>? GoldCredited, GoldDebited, DigiCredited, DigiDebited, EnergyCredited, EnergyDebited;
        public Action<int, eProcessType>? GoldChanged, DigiChanged, EnergyChanged;
        public Action<ePurchaseType, eProcessType, int>? Earned, Spent;
    }
}
