namespace Zendria.Client.Customization;

public sealed partial class JerseyRenderer
{
    /// <summary>Whoever asks for a painted kit.</summary>
    public interface TextureReceiver
    {
        void ReceiveTexture(PaintedTexture texture);

        void NotifyTextureRenderingFailed();
    }
}
