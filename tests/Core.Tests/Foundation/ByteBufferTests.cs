/*
 * Fixes the byte layout of ByteBuffer and its behaviour at the limits. Values are written at the
 * end and read from a position that Rewind sets back to the start; block writers and readers are
 * disposable scopes that nest and must close from the inside out. Further tests cover compressed
 * and Base64 forms, refilling a buffer and the compacting of repeated strings. Many cases check
 * not only that a call fails but also that position or length is unchanged afterwards.
 */
namespace Zendria.Core.Tests.Foundation;

public sealed class ByteBufferTests
{
    private static string Hex(ByteBuffer buffer) => Convert.ToHexString(buffer.GetShrunken());

    [Fact]
    public void A_block_has_the_shared_byte_form_and_reads_back()
    {
        var buffer = new ByteBuffer();
        using (buffer.StartBlockWriter())
        {
            buffer.PutString("abc");
            buffer.PutByteSpec(-1);
            buffer.PutShort(-2);
            buffer.PutBool(true);
            buffer.PutString("");
            // An empty block still writes its own length, which is 2.
            using (buffer.StartBlockWriter())
            {
            }
        }
        // Numbers are little-endian. 0E00 is the block length of 14, which counts its own two
        // bytes; then come 0300 with "abc", FF for -1, FEFF for -2 and 01 for true. The empty
        // string is a single 00, and 0200 is the empty inner block.
        Assert.Equal("0E000300616263FFFEFF01000200", Hex(buffer));

        // Nothing in the bytes marks a value's type, so the reads must follow the order of the
        // writes.
        using var block = buffer.Rewind().StartBlockReader();
        Assert.Equal("abc", buffer.ReadString());
        Assert.Equal(-1, buffer.ReadByteSpec());
        Assert.Equal(-2, buffer.ReadShort());
        Assert.True(buffer.ReadBool());
        Assert.Equal("", buffer.ReadString());
        Assert.Equal(0, buffer.ReadSubBlock(false).Length);
    }

    /// <summary>
    /// Two different compressed texts stand for the same six bytes. The last check therefore
    /// compares the bytes after a round trip, not the text, which depends on the compressor.
    /// </summary>
    [Theory]
    [InlineData("Y2NgZGBgAAA")]
    [InlineData("AQYA+f8GAAEAAAA")]
    public void Inflates_any_deflate_stream_without_padding(string text)
    {
        var buffer = ByteBuffer.DecompressBase64(text)!;
        Assert.Equal("060001000000", Hex(buffer));
        Assert.Equal(buffer, ByteBuffer.DecompressBase64(buffer.GetCompressedBase64()));
    }

    [Fact]
    public void A_small_text_can_not_inflate_without_bound()
    {
        // Zeros compress very well, so a short text can exceed the limit by one byte. Below, six
        // bytes are refused against a limit of 5.
        var bomb = new ByteBuffer(new byte[ByteBuffer.MaxInflatedLength + 1]).GetCompressedBase64();
        Assert.Throws<InvalidDataException>(() => ByteBuffer.DecompressBase64(bomb));
        Assert.Throws<InvalidDataException>(() => ByteBuffer.DecompressBase64("Y2NgZGBgAAA", maxLength: 5));
    }

    [Fact]
    public void Closing_a_reader_early_or_by_a_failure_moves_behind_the_block()
    {
        var buffer = new ByteBuffer();
        using (buffer.StartBlockWriter())
        {
            buffer.PutInt(1);
            buffer.PutInt(2);
        }
        buffer.PutByte(7);

        buffer.Rewind();
        Assert.Throws<ArgumentOutOfRangeException>(() =>
        {
            using var block = buffer.StartBlockReader();
            // Nine bytes do remain in the buffer, the two integers and the 7, but only eight
            // belong to the block. The read fails at the block's end, and disposing the reader
            // during the exception moves the position on to the 7.
            buffer.ReadBytes(9);
        });
        Assert.Equal(7, buffer.ReadByte());
        // Writing works again, which shows that no read block was left active.
        buffer.PutByte(8);
    }

    [Fact]
    public void The_innermost_block_decides_between_reading_and_writing()
    {
        var buffer = new ByteBuffer();
        var outer = buffer.StartBlockWriter();
        Assert.Equal("Tried to read an integer while a WRITE block is active!",
            Assert.Throws<InvalidOperationException>(() => buffer.ReadInt()).Message);
        var inner = buffer.StartBlockWriter();
        // The failed call still takes the inner block off the stack. That is why the second
        // outer.Dispose succeeds and inner.Dispose then finds no open block.
        Assert.Equal("Block closing mismatch!", Assert.Throws<InvalidOperationException>(outer.Dispose).Message);
        outer.Dispose();
        Assert.Equal("Block handler underflow!", Assert.Throws<InvalidOperationException>(inner.Dispose).Message);

        using var reader = buffer.Rewind().StartBlockReader();
        Assert.Equal("Tried to write a short while a READ block is active!",
            Assert.Throws<InvalidOperationException>(() => buffer.PutShort(1)).Message);
    }

    [Fact]
    public void Reading_past_the_end_changes_nothing()
    {
        // Three bytes are too few for an integer. As a string they announce five characters, of
        // which only one is there.
        var buffer = new ByteBuffer([0x05, 0x00, 0x61]);
        var failure = Assert.Throws<ArgumentOutOfRangeException>(() => buffer.ReadInt());
        Assert.Equal("Position is 0, and 4 bytes were requested, but length is 3.", failure.Message);
        Assert.Throws<ArgumentOutOfRangeException>(() => buffer.ReadString());
        Assert.Throws<ArgumentOutOfRangeException>(() => buffer.ReadBytes(-1));
        Assert.Equal(0, buffer.Position);
    }

    /// <summary>
    /// 256 and 512 have a low length byte of zero, which comes first and would read as the one-byte
    /// empty string. 40000 exceeds 32767, the largest signed short.
    /// </summary>
    [Theory]
    [InlineData(256)]
    [InlineData(512)]
    [InlineData(40000)]
    public void Texts_that_would_not_read_back_are_refused(int length)
    {
        var buffer = new ByteBuffer();
        Assert.Throws<ArgumentException>(() => buffer.PutString(new string('x', length)));
        Assert.Equal(0, buffer.Length);
    }

    [Fact]
    public void A_block_holds_up_to_its_limit_and_refuses_more()
    {
        var buffer = new ByteBuffer();
        var failure = Assert.Throws<InvalidOperationException>(() =>
        {
            using var outer = buffer.StartBlockWriter();
            using var inner = buffer.StartBlockWriter();
            // The 4 leaves room for the two length fields, so the outer block is now exactly full
            // and one more byte must fail.
            buffer.PutBytes(new byte[ByteBuffer.MaxBlockLength - 4]);
            buffer.PutByte(1);
        });
        Assert.Contains("does not fit", failure.Message);
        // The contents lack only the outer length field, so the refused byte has not damaged the
        // block. Wrapping the whole buffer once more would need two bytes too many.
        Assert.Equal(ByteBuffer.MaxBlockLength - 2, buffer.Rewind().ReadSubBlock(false).Length);
        Assert.Throws<InvalidOperationException>(() => new ByteBuffer().PutSubBlock(buffer, false));
    }

    [Fact]
    public void A_block_with_an_impossible_length_is_refused()
    {
        // A length of 0 is impossible because the field counts its own two bytes. Subtracting them
        // gives the -2 in the message, and the offset of 2 is where the contents would begin.
        var buffer = new ByteBuffer([0, 0, 1, 2]);
        Assert.Throws<ArgumentOutOfRangeException>(buffer.SkipBlock);
        Assert.Throws<ArgumentOutOfRangeException>(() => buffer.StartBlockReader());
        Assert.Equal(0, buffer.Position);
        Assert.Equal("Block copy length -2 is invalid for input array of length 4 and offset 2.",
            Assert.Throws<ArgumentOutOfRangeException>(() => buffer.ReadSubBlock(false)).Message);
    }

    [Fact]
    public void A_refilled_buffer_holds_only_the_new_message()
    {
        var buffer = new ByteBuffer(new byte[100]);
        Assert.Same(buffer, buffer.ReplaceWithBase64("AQI"));
        Assert.Equal("0102", Hex(buffer));
        // Empty text gives null and leaves the two bytes from the previous refill in place.
        Assert.Null(buffer.ReplaceWithCompressedBase64(""));
        Assert.Equal(2, buffer.Length);
    }

    [Fact]
    public void Copies_of_nothing_are_allowed_at_the_end()
    {
        var buffer = new ByteBuffer();
        buffer.PutBytes([]);
        // An offset equal to the array length is valid as long as nothing is copied; asking for
        // one byte there is refused.
        buffer.PutBytes([1, 2], 2, 0);
        Assert.Equal("Offset of 2 is invalid for input array of length 2.",
            Assert.Throws<ArgumentOutOfRangeException>(() => buffer.PutBytes([1, 2], 2, 1)).Message);
    }

    [Fact]
    public void Compacting_replaces_only_repeated_texts()
    {
        var buffer = new ByteBuffer(stringTracking: true);
        buffer.PutString("once");
        buffer.PutString("twice");
        buffer.PutByte(9);
        buffer.PutString("twice");
        var table = ByteBuffer.Decompress(buffer.GetStringCompactedBuffer().GetShrunken())!;
        // Only "twice" is in the table, as "once" was written a single time. Its first use starts
        // at byte 6, behind two length bytes and four letters.
        Assert.Equal("0100" + "0100" + "05007477696365" + "0200" + "0600" + "0900", Hex(table));
    }
}
