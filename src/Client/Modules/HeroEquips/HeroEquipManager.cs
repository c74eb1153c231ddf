/*
 * Keeps the heroes' equipment and carries the player's commands for it to the server. The Send
 * methods only send a request and change nothing here. The answer arrives through a handler at the
 * Receive overload for its type, which stores the changed equipment and then raises the matching
 * signal. LoadData fills the store for the login and sets LoginDataReady.
 */
using Assets.Modules.Characters;
using GameCore.HeroEquipsGameCore;
using Vyr.Engine;

namespace Assets.Modules.HeroEquips;

[AutoInject]
public class HeroEquipManager(Network network) : HeroEquipManagerBase, ILoginDataWaitable
{
    public Signal<M2C_StrengthenHeroEquip> RecvStrengthenHeroEquip { get; } = new();
    public Signal<M2C_EquipHeroEquip> RecvEquipHeroEquip { get; } = new();
    public Signal<M2C_UnlockHeroEquip> RecvUnlockHeroEquip { get; } = new();

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<HeroEquipData>? equips)
    {
        base.LoadData(equips);
        LoginDataReady = true;
    }

    /// <summary>
    /// The class travels as a single byte, so its value must fit 0 to 255.
    /// </summary>
    public void SendStrengthenEquip(Guid heroId, EquipClass equipClass) =>
        network.SendProtocol(new C2M_StrengthenHeroEquip { HeroId = heroId, equipClass = (byte)equipClass });

    public void SendChangeEquip(Guid heroId, HeroEquipData equip) =>
        network.SendProtocol(new C2M_EquipHeroEquip { HeroId = heroId, equipData = equip });

    public void SendUnlockEquip(Guid heroId, uint equipId) =>
        network.SendProtocol(new C2M_UnlockHeroEquip { HeroId = heroId, equipId = equipId });

    public void Receive(M2C_StrengthenHeroEquip message)
    {
        // Stored before the signal is raised, so listeners that read this manager see the new
        // state; the other overloads keep the same order.
        UpdateEquip(message.UpdateEquipData);
        RecvStrengthenHeroEquip.Raise(message);
    }

    public void Receive(M2C_EquipHeroEquip message)
    {
        UpdateEquip(message.UpdateEquipData);
        RecvEquipHeroEquip.Raise(message);
    }

    public void Receive(M2C_UnlockHeroEquip message)
    {
        UpdateEquip(message.UpdateEquipData);
        RecvUnlockHeroEquip.Raise(message);
    }
}
