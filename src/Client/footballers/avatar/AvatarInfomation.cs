using System.Text;

namespace Zel.PlayerAvatar;

/// <summary>
/// Describes a whole footballer: body, head, hair, face and clothes. Every 3D footballer of the game is built from one. Objects whose
/// arrays have other lengths than they were made with are ignored by every operation.
/// </summary>
public sealed partial class AvatarInfomation
{
    public PlayerType playerType;

    /// <summary>By <see cref="BodyPart"/>; the skin's design is the skin's id.</summary>
    public int[] bodyPartTextureDesign = new int[(int)BodyPart.Kind];
    public int[] bodyPartTextureColor = new int[(int)BodyPart.Kind];

    public int headMesh;
    public int noseMesh;

    /// <summary>By <see cref="FacePart"/>; the base is that of the skin.</summary>
    public int[] facePartTexture = new int[(int)FacePart.Kind];

    public int hairMesh;
    public int hairTexture;
    public int hairColor;
    public int uniformNumber = 1;

    /// <summary>Whose look this is, or 0.</summary>
    public int footballer_id;

    /// <summary>A complete face; 0 when it is composed of layers.</summary>
    public int face_all_id;

    /// <summary>-1 for the usual body, below that a variant, from 0 on a body of that id.</summary>
    public int body_id = -1;

    public AvatarInfomation()
    {
    }

    public AvatarInfomation(AvatarInfomation src) => CopyFrom(src);

    public void CopyFrom(AvatarInfomation src)
    {
        if (!IsValidStruct() || !src.IsValidStruct()) return;
        playerType = src.playerType;
        src.bodyPartTextureDesign.CopyTo(bodyPartTextureDesign, 0);
        src.bodyPartTextureColor.CopyTo(bodyPartTextureColor, 0);
        src.facePartTexture.CopyTo(facePartTexture, 0);
        (headMesh, noseMesh) = (src.headMesh, src.noseMesh);
        (hairMesh, hairTexture, hairColor) = (src.hairMesh, src.hairTexture, src.hairColor);
        (uniformNumber, footballer_id, face_all_id, body_id) = (src.uniformNumber, src.footballer_id, src.face_all_id, src.body_id);
    }

    public bool IsValidStruct() =>
        bodyPartTextureDesign is { Length: (int)BodyPart.Kind } && bodyPartTextureColor is { Length: (int)BodyPart.Kind }
        && facePartTexture is { Length: (int)FacePart.Kind };

    public override string ToString()
    {
        var text = new StringBuilder().AppendLine(nameof(AvatarInfomation)).AppendLine($"playerType={playerType}");
        if (IsValidStruct())
        {
            for (var slot = BodyPart.Skin; slot < BodyPart.Kind; slot++)
                text.AppendLine($"bodyPartTextureDesign[{slot}]={bodyPartTextureDesign[(int)slot]}");
            for (var slot = BodyPart.Skin; slot < BodyPart.Kind; slot++)
                text.AppendLine($"bodyPartTextureColor[{slot}]={bodyPartTextureColor[(int)slot]}");
        }
        text.AppendLine($"headMesh={headMesh}").AppendLine($"noseMesh={noseMesh}");
        if (IsValidStruct())
        {
            for (var layer = FacePart.Base; layer < FacePart.Kind; layer++)
                text.AppendLine($"facePartTexture[{layer}]={facePartTexture[(int)layer]}");
        }
        return text.AppendLine($"bodyId={body_id}").AppendLine($"hairMesh={hairMesh}").AppendLine($"hairTexture={hairTexture}")
            .AppendLine($"uniformNumber={uniformNumber}").ToString();
    }
}
