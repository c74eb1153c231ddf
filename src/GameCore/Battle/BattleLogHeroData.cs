using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

/// <summary>A unit as it stood at the start of a recorded battle.</summary>
public class BattleLogHeroData : ProtocolBase
{
    private const int PartCount = 10;

    public Guid guid;
    public DataType dataType;
    public uint SettingId;
    public int Level;
    public int nHP;
    public int nRAP;

    /// <summary>Attack, one number that nobody reads, physical and magic defence, critical rate, move and jump.</summary>
    public string[] nParams = [];

    public string[] uUseSkill = [];
    public int nStartX;
    public int nStartY;

    public BattleLogHeroData()
    {
    }

    /// <summary>Reads the text form; what cannot be read stays blank, and so does all that comes after it.</summary>
    public BattleLogHeroData(string text)
    {
        var parts = text.Split('/');
        if (parts.Length < PartCount || !Guid.TryParse(parts[0], out guid))
            return;
        if (!byte.TryParse(parts[1], out var type))
            return;
        dataType = (DataType)type;
        if (!uint.TryParse(parts[2], out SettingId) || !int.TryParse(parts[3], out Level)
            || !int.TryParse(parts[4], out nHP) || !int.TryParse(parts[5], out nRAP))
            return;
        nParams = parts[6].Split(',');
        uUseSkill = parts[7].Split(',');
        if (int.TryParse(parts[8], out nStartX))
            _ = int.TryParse(parts[9], out nStartY);
    }

    /// <summary>0 stands for what is no number.</summary>
    public int[] GetIntParam() => [.. nParams.Select(text => int.TryParse(text, out var value) ? value : 0)];

    public uint[] GetUseSKill() =>
        [.. uUseSkill.Select(text => uint.TryParse(text, out var id) ? id : (uint?)null).OfType<uint>().Distinct()];

    public override string ToString() =>
        $"{guid}/{(byte)dataType}/{SettingId}/{Level}/{nHP}/{nRAP}/{string.Join(',', nParams)}/{string.Join(',', uUseSkill)}/{nStartX}/{nStartY}";

    public enum DataType : byte
    {
        PlayerHero = 0,
        PlayerMonster = 1,
        Enemy = 2,
        Other = 3,
    }
}
