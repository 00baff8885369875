namespace Clankdown.Compatibility;

/// <summary>Older events of the wallet, one for each currency. They follow those of today from the first time that anybody asks for one.</summary>
public static class WalletEvents
{
    extension(Wallet)
    {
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
    }

    sealed class Events
    {
        public Action<int>? GoldCredited, GoldDebited, DigiCredited, DigiDebited, EnergyCredited, EnergyDebited;
        public Action<int, eProcessType>? GoldChanged, DigiChanged, EnergyChanged;

        public Events()
        {
            Wallet.Earned.Listeners += (currency, process, amount) => Tell(currency, process, amount, GoldCredited, DigiCredited);
            Wallet.Spent.Listeners += (currency, process, amount) => Tell(currency, process, amount, GoldDebited, DigiDebited);
            Wallet.Recharged.Listeners += (amount, process) =>
            {
                (amount > 0 ? EnergyCredited : EnergyDebited)?.Invoke(Now.EnergyUnits);
                EnergyChanged?.Invoke(Math.Abs(amount), process);
            };
        }

        static Wallet Now => Saved.Wallet;

        void Tell(ePurchaseType currency, eProcessType process, int amount, Action<int>? gold, Action<int>? digi)
        {
            if (currency == ePurchaseType.GOLD_POINTS)
            {
                gold?.Invoke(Now.GoldPoint);
                GoldChanged?.Invoke(amount, process);
            }
            else if (currency == ePurchaseType.DIGI_POINTS)
            {
                digi?.Invoke(Now.DigiPoint);
                DigiChanged?.Invoke(amount, process);
            }
        }
    }
}

/// <summary>An amount, with the marks of an offer.</summary>
public sealed record GameCurrency(int Coins, int Cash, bool IsDiscounted = false, string Discount = "", bool IsHotSelling = false, bool IsNew = false)
{
    public GameCurrency Add(int coins, int cash) => this with { Coins = Coins + coins, Cash = Cash + cash };
}
