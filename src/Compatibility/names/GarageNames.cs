using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the garage.</summary>
[EditorBrowsable(Never)]
public static class GarageNames
{
    extension(OwnRobotSynergyScreen it)
    {
        [EditorBrowsable(Never)] public object GetParam() => it.robotCardName;
    }

    extension(SynergySystem it)
    {
        /// <summary>Shows no synergy, whatever the team is.</summary>
        [EditorBrowsable(Never)] public void ShowSynergySystem() => it._lines.Show([]);
    }

    extension(UpgradeCardScreen it)
    {
        [EditorBrowsable(Never)] public object GetParam() => it.robotCardName;
    }
}
