"""Pictures from SVG text."""
import subprocess


def write_picture(path, width, height, drawing, view=None):
    """`view` is the size that the drawing was made for."""
    path.parent.mkdir(parents=True, exist_ok=True)
    across, down = view or (width, height)
    source = path.with_suffix(".svg")
    source.write_text(f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" '
                      f'viewBox="0 0 {across} {down}">{drawing}</svg>')
    # The drawing arrives with its colours multiplied by their alpha; picture files want them plain.
    subprocess.run(["ffmpeg", "-v", "error", "-y", "-i", source, "-vf", "format=gbrap,unpremultiply=inplace=1",
                    "-pix_fmt", "rgba", "-fflags", "+bitexact", path], check=True)
    source.unlink()
