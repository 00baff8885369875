namespace Clankdown.Game;

/// <summary>The pop-ups of a pack: one offers it, the other shows what was in it.</summary>
public static class PackPopUp
{
    /// <summary>Offers a pack whose contents are known.</summary>
    public static void Offer(PopUpMessage offer, ePackCardID packId)
    {
        StructPackInfo? pack = GachaSystem.Instance.Bundles.GetValueOrDefault(packId);
        bool hasBuffs = pack?.m_objPackContentsList.Exists(gift => gift.Kind == eRewardTypes.Buff) == true;
        Node body = PopUpController.Show("customPackPurchasePopUp", offer, isBig: true);
        body.Write("popMsg1", hasBuffs ? Texts.Of("add_buff_msg") : offer.Text);
        body.Write("popMsg2", offer.Note);
        body.Write("Label1", PackContentsText.Of(pack));
    }

    /// <summary>Shows the contents of a pack as cards. Those of a crate come out one by one.</summary>
    /// <param name="opened">Called when everything is visible, or the pop-up was closed before.</param>
    public static void Unpack(PopUpMessage message, StructPackInfo pack, Action? opened = null)
    {
        Node body = PopUpController.Show("packContentPopup", message, isBig: true);
        body.Write("popMsg1", message.Text);
        string? crate = ShopData.Find(pack.packId)?.m_ItemName;
        body.Own<CrateOpening>().Open(pack.m_objPackContentsList, crate, opened);
    }
}
