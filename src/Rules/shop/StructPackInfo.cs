namespace Clankdown.Rules;

/// <summary>What is in a product.</summary>
public sealed class StructPackInfo
{
    public ePackCardID packId = ePackCardID.None;
    public List<Gift> m_objPackContentsList = [];

    public bool IsEmpty => m_objPackContentsList.Count == 0;

    public bool HasOwnedRobot => m_objPackContentsList.Exists(gift => gift is { Kind: eRewardTypes.RobotCard, IsNewRobot: false });

    /// <summary>Gives all of it to the player. False if there was nothing to give.</summary>
    public bool Give(eProcessType process)
    {
        foreach (Gift gift in m_objPackContentsList)
            gift.Give(process);
        return !IsEmpty;
    }
}
