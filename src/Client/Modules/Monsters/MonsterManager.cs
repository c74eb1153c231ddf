/*
 * Turns the player's actions on monsters into network messages, without changing the records. A
 * change shows only once the reply reaches the matching Receive overload, so callers follow its
 * signal instead of reading the monster right after a send. Strengthening and seeing drop
 * pointless requests before they are sent; the other methods send what they are given and leave
 * the decision to the server. LoadData fills the records and sets the flag for the login wait.
 */
using Assets.Modules.Characters;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Monsters;

/// <summary>The player's monsters and the requests that change them; the replies are applied in the other file.</summary>
[AutoInject]
public partial class MonsterManager(GameSettingContext setting, Network network) : MonsterManagerBase(setting), ILoginDataWaitable
{
    public bool LoginDataReady { get; private set; }

    /// <summary>
    /// Can set the flag either way, so a later login can be made to wait again.
    /// </summary>
    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public override void LoadData(IEnumerable<MonsterData>? monsters)
    {
        base.LoadData(monsters);
        // Comes after the base load, so whoever sees the flag finds the monsters in place.
        LoginDataReady = true;
    }

    public void SendStrengthenMonster(Guid monsterId, uint expItemId, uint useNum)
    {
        // A count or item id of 0 sends nothing. Item 5 with a count of 3 becomes a list with the
        // one entry (5, 3) for the other overload.
        if (useNum != 0 && expItemId != 0)
            SendStrengthenMonster(monsterId, [new ItemCnt(expItemId, useNum)]);
    }

    public void SendStrengthenMonster(Guid monsterId, IReadOnlyCollection<ItemCnt> items)
    {
        // Without a monster or items nothing is sent, so no reply will come and the caller must
        // not wait for one.
        if (monsterId != Guid.Empty && items.Count > 0)
            network.SendProtocol(new C2M_StrengthenMonster { MonsterID = monsterId, ItemCnts = [.. items] });
    }

    public void SendFeedMonster(Guid monsterId, uint itemId, uint amount) =>
        network.SendProtocol(new C2M_FeedMonster { MonsterId = monsterId, ItemId = itemId, Amount = amount });

    public void SendMonsterFusion(Guid monsterId1, Guid monsterId2) =>
        network.SendProtocol(new C2M_MonsterFusion { MonsterId1 = monsterId1, MonsterId2 = monsterId2 });

    /// <summary>
    /// The skills are copied into the message here, so a lazy sequence is walked once, during this
    /// call.
    /// </summary>
    public void SendMonsterFusionSelectSkill(Guid monsterId, IEnumerable<MonsterSkillData> monsterSkills) =>
        network.SendProtocol(new C2M_MonsterFusionSelectSkill { MonsterId = monsterId, TargetSkills = [.. monsterSkills] });

    public void SendMonsterLearnSkill(Guid monsterId, uint skillId) =>
        network.SendProtocol(new C2M_MonsterLearnSkill { MonsterId = monsterId, SkillId = skillId });

    public void SendMonsterSkillLvUp(Guid monsterId, uint skillId) =>
        network.SendProtocol(new C2M_StrengthenMonsterSkill { MonsterId = monsterId, SkillId = skillId });

    public void SendForgetSkill(Guid monsterId, uint skillId) =>
        network.SendProtocol(new C2M_MonsterForgetSkill { MonsterId = monsterId, SkillId = skillId });

    /// <summary>
    /// An empty sequence is not filtered out; it goes to the server as a request without ids.
    /// </summary>
    public void SendReleaseMonster(IEnumerable<Guid> monsterIds) =>
        network.SendProtocol(new C2M_ReleaseMonster { MonsterIds = [.. monsterIds] });

    public void SendMonsterRename(Guid monsterId, string name) => network.SendProtocol(new C2M_MonsterRename { MonsterId = monsterId, Name = name });

    /// <summary>Locks a monster, or unlocks a locked one.</summary>
    public void SendMonsterLock(Guid monsterId) => network.SendProtocol(new C2M_MonsterLock { MonsterId = monsterId });

    /// <summary>Says that the player has looked at a monster, if it is still new.</summary>
    public void SendSeeing(Guid monsterId)
    {
        // IsNew is a number, where 0 means already seen. An unknown monster sends nothing either.
        if (TryGet(monsterId, out var monster) && monster.IsNew != 0)
            network.SendProtocol(new C2M_MonsterSeeing { MonsterId = monsterId });
    }

    /// <summary>
    /// The two ids must not be swapped: the first is the monster itself, the second the material
    /// for it.
    /// </summary>
    public void SendMonsterExceed(Guid monsterId, Guid materialId) =>
        network.SendProtocol(new C2M_ExceedMonster { MonsterId = monsterId, MaterialMonsterId = materialId });

    /// <summary>
    /// The gene type travels as one byte, here and in the two methods below, so its enum values
    /// must stay within 0 to 255; outside a checked context 256 would silently become 0.
    /// </summary>
    public void SendStrengthenMonsterGene(Guid monsterId, MonsterGeneData.GeneType geneType, byte slot) =>
        network.SendProtocol(new C2M_StrengthenGene { MonsterId = monsterId, GeneType = (byte)geneType, Slot = slot });

    public void SendDrawMonsterGene(Guid monsterId, uint useItemId, MonsterGeneData.GeneType geneType, byte slot) =>
        network.SendProtocol(new C2M_DrawMonsterGene { UseItem = useItemId, MonsterId = monsterId, GeneType = (byte)geneType, Slot = slot });

    /// <summary>
    /// Names only the monster, gene type and slot, not the new gene, so the server has to know what
    /// was drawn.
    /// </summary>
    public void SendConfirmChangeGene(Guid monsterId, MonsterGeneData.GeneType geneType, byte slot) =>
        network.SendProtocol(new C2M_ConfirmChangeGene { MonsterId = monsterId, GeneType = (byte)geneType, Slot = slot });

    /// <summary>For debugging: asks for one monster of every kind.</summary>
    public void SendGetMonster()
    {
        // Sends one message for each monster in the settings, so 200 kinds make 200 requests.
        foreach (var monster in Setting.Monsters)
            network.SendProtocol(new C2M_GetMonster { MonsterSettingId = monster.Id, Level = 1 });
    }
}
